import type { PackageChange } from './withChangedPackages';

/**
 * A PDF that leaves the screen is closed under the thread that draws its pages, which can crash. So what
 * waits to be drawn is dropped first, and the piece in hand awaited. The viewer has no method for it.
 */
export const withoutPdfCrashes: PackageChange = {
  file: 'react-native-pdf/android/src/main/java/org/wonday/pdf/PdfView.java',
  from: `        super.onDetachedFromWindow();
    }

    private int getPdfPageCount(`,
  to: `        awaitDrawing();
        super.onDetachedFromWindow();
    }

    private void awaitDrawing() {
        try {
            java.lang.reflect.Field field = PDFView.class.getDeclaredField("renderingHandler");
            field.setAccessible(true);
            Handler drawing = (Handler) field.get(this);
            if (drawing == null) return;
            drawing.removeCallbacksAndMessages(null);
            java.util.concurrent.CountDownLatch idle = new java.util.concurrent.CountDownLatch(1);
            if (drawing.post(idle::countDown)) idle.await(2, java.util.concurrent.TimeUnit.SECONDS);
        } catch (ReflectiveOperationException | InterruptedException error) {
            Log.w("PdfView", error);
        }
    }

    private int getPdfPageCount(`,
  fault: 'crashes when somebody leaves a PDF while its pages are drawn',
};
