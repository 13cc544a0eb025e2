package com.velk.systemlocation

import android.content.Context
import android.location.Location
import android.location.LocationManager
import android.os.Looper
import android.os.SystemClock
import androidx.core.location.LocationListenerCompat
import com.google.android.gms.common.ConnectionResult
import com.google.android.gms.common.GoogleApiAvailability
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlin.coroutines.resume
import kotlinx.coroutines.suspendCancellableCoroutine
import kotlinx.coroutines.withTimeoutOrNull

private const val TIMEOUT_MS = 3000L

/**
 * Where Android itself says that the phone is. expo-location asks Google's services alone, which many
 * phones sold in China lack, and others have switched off. All of it needs the permission.
 */
class SystemLocationModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()
  private val locations: LocationManager
    get() = context.getSystemService(Context.LOCATION_SERVICE) as LocationManager

  override fun definition() = ModuleDefinition {
    Name("SystemLocation")

    AsyncFunction<Boolean>("isNeeded") {
      val services = GoogleApiAvailability.getInstance()
      services.isGooglePlayServicesAvailable(context) != ConnectionResult.SUCCESS
    }

    AsyncFunction("readPosition") Coroutine { ->
      withTimeoutOrNull(TIMEOUT_MS) { awaitPosition() }?.let(::toPosition)
    }

    AsyncFunction("readLastPosition") { maxAgeMs: Double ->
      findLastLocation()?.takeIf { ageOf(it) <= maxAgeMs }?.let(::toPosition)
    }
  }

  /** With the rough permission alone, `getCurrentLocation` can wait for ten minutes. */
  @Suppress("DEPRECATION", "MissingPermission")
  private suspend fun awaitPosition(): Location? {
    val provider = listOf(LocationManager.NETWORK_PROVIDER, LocationManager.GPS_PROVIDER)
      .firstOrNull(locations::isProviderEnabled) ?: return null
    return suspendCancellableCoroutine { waiting ->
      val listener = LocationListenerCompat { if (waiting.isActive) waiting.resume(it) }
      waiting.invokeOnCancellation { locations.removeUpdates(listener) }
      locations.requestSingleUpdate(provider, listener, Looper.getMainLooper())
    }
  }

  private fun findLastLocation(): Location? =
    locations.getProviders(true).mapNotNull(::readLastLocation).minByOrNull(::ageOf)

  /** Up to Android 11, the rough permission isn't enough for every provider. */
  @Suppress("MissingPermission")
  private fun readLastLocation(provider: String): Location? =
    try {
      locations.getLastKnownLocation(provider)
    } catch (_: SecurityException) {
      null
    }

  private fun ageOf(location: Location): Double =
    (SystemClock.elapsedRealtimeNanos() - location.elapsedRealtimeNanos) / 1e6

  private fun toPosition(location: Location) =
    mapOf("latitude" to location.latitude, "longitude" to location.longitude)
}
