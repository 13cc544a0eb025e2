/** Every key that the screens may name: by family, the endings that follow the family's name. */
const endingsByFamily = {
  '': `
    add_a_payee another_mailing_address areaCodePlacehd ATM_withdrawal auth__register_now
    beneficiary_account billDownload_txt binding_address burnTxHashLabel cardInfo_show_cancel
    Commission_deduction_account contactless_transactions counterpartyLabel deadline_date1
    demotions_card_apply demotions_card_returnHome dev_location deviceMgt downloadApp
    empty_png_no_data enter_search_bank_name error_info forgot_password_resetPasswordTip
    full_payment g_pay homestatement_amount idVerificationStatus idVerificationStsDes0
    idVerificationStsDes1 idVerificationStsDes2 idVerificationStsDes3 idVerificationStsDes4
    idVerificationStsDes5 input_token_addressBtn language_en language_zh local_transaction
    local_transaction_tip lomary_title lomary_title_usd magnetic_stripe_transaction
    mailing_address_other_tips marktingRuleTitle my_info_card_title myInviteCode networl_timeout
    new_rule_digits no_port_with_you online_transaction operate_successfully orcDangerTips1
    orcDangerTips2 orcDangerTips3 otp__resent otp__title overseas_transaction
    overseas_transaction_tip payment_alert_limit_error payment_alert_limit_item_all
    paynow_preserve_info1 paynow_preserve_info2 recharge_overseas repayment
    replace_wallet_address scan_QR_Code scan_QR_Code_none setpwd__title shareInvite_Alert_desc
    solvane_go_desc solvane_title sr_history_cash_rebate_earned sr_history_quib_earned
    stavelDescInput stavelMsqr stavelReAddress stavelSetFail stavelSetSuccess
    submitted_successfully successfully_disabled tessaryTransBill_transfereeName
    tessaryTransBill_turnOutPartyName text_time_today text_time_yesterday toogle_to_idcard_files
    toogle_to_other_files transaction_time transaction_type_disable transferTxHashLabel
    use_manual_application user_authorized user_not_authorized velkpay_down_qr verificationTip`,
  agreement_: `
    privacy_title update_agree update_agree_toast update_agreed update_desc update_title
    update_view_full`,
  apple_: `
    pay_guide_body pay_guide_title pay_result_button_success pay_result_button_used
    pay_result_content1 pay_result_content2 pay_result_nav_title pay_result_title_success
    pay_result_title_used`,
  apply_: `
    _apply_now _entry_select _retrieve_singpass _title card card_all card_benefits card_brevan
    card_cash_rebate card_cashback card_charge_rovuv card_credit_rovuv card_dining card_filter
    card_issuer card_loyalty_points card_master_card card_petrol_motoring card_supermarket
    card_type form_account_purpose form_agent_code form_alias_name form_amount form_application
    form_assessable_income form_authorization_text form_authorization_text2 form_basic_info
    form_block form_building form_card_personalization form_click_geturl
    form_complete_information form_conditions form_consumer_advisory form_contribution_onth
    form_Correct_format form_country form_cpf_contribution form_credit_bureau
    form_credit_limit_tip form_credit_limit_title form_credit_lit_preference form_date
    form_date_of_birth form_declaration form_declaration_1a form_declaration_3a
    form_declaration_3b form_declaration_3c form_declaration_3d form_declaration_3e
    form_declaration_3f form_declaration_consent_title form_declaration_edit
    form_declaration_particulars form_dp_credit_bureau form_email form_embossed_name
    form_employer form_employer_name form_employer_placeholder form_employment_details
    form_employment_pass_expiry form_emplyer form_explain form_floor form_floor_tips
    form_fund_source form_fund_source_country form_gender form_geturl form_gross_annual_income
    form_harbrook_agree_prefix form_harbrook_agree_suffix form_home_phone
    form_home_phone_optional form_i_am_self_employed form_id_number form_income
    form_job_industry form_job_industry_placeholder form_job_seniority form_job_title
    form_length_of_employment form_length_of_employment_b form_let_velk_determine form_location
    form_mailing_addr form_maritial_status form_mobile_phone form_months form_multiple_select
    form_name form_name_on_card form_nationality form_not_sg_addr form_NRIC_FIN form_occupation
    form_occupation_placeholder form_or form_other_info form_passport_expiry_date
    form_passport_num form_permanent_home_addr form_personal_info form_please_check
    form_please_choose form_please_enter form_please_select form_postal_code form_proOwnStatus
    form_property_country form_race form_race_others form_residence_details form_residence_info
    form_residential_addr form_residential_status form_self_employed form_set_my_preferred_limit
    form_sg_addr form_singapore_address form_singaporean form_street_name form_unit
    form_unit_tips form_upload_docs form_velk_and form_velk_charge_credit1 form_wealth_source
    form_years form_your_country guide_apply_success guide_apply_success_btn
    guide_apply_success_tip guide_applying_rovuv guide_camera_img_tip1 guide_camera_img_tip2
    guide_camera_img_tip3 guide_camera_successful guide_continue_apply guide_download
    guide_embossed_tip guide_help_info_free guide_help_info_need_assistance
    guide_help_info_telephone guide_id_tip guide_lite_va_conditions guide_manual_usemyinfo1
    guide_manual_usemyinfo2 guide_occupation guide_other_tip1 guide_other_tip2
    guide_other_tip_manual_pirel guide_otp_tip1 guide_otp_tip2 guide_otp_title
    guide_parent_example guide_passport guide_passport_tip guide_pdpaFlag_require
    guide_pinyin_error guide_pirel_title guide_proof_address guide_proof_address_tip1
    guide_proof_address_tip2 guide_proof_income guide_proof_income_tip guide_reupload
    guide_select_desc_11 guide_select_desc_21 guide_select_desc_22 guide_select_desc_31
    guide_select_upload_method guide_singapore_pr guide_student guide_take_photo
    guide_take_picture guide_text_limit_200 guide_upload_album guide_upload_other_tip
    guide_upload_other_title guide_upload_pdf guide_work_department guide_work_maturity_time
    guide_work_status guide_work_type jumio_passport jumio_passportDesc1 jumio_passportDesc1_
    jumio_passportDesc2 jumio_passportDesc3 jumio_passportTitle jumio_vertify list_empty_desc
    list_empty_title list_featured list_more manual_7_14_process manual_file_hash_error
    manual_for_foreigner manual_manual_fill_up manual_mobile_phone manual_submission
    manual_submit manual_upload_address_proof manual_upload_other manual_upload_parent
    manual_upload_proof manual_upload_required_tip manual_upload_student_id
    manual_upload_to_large manual_upload_to_small manual_upload_your_id_document max new_rovuv
    new_rovuv_cont new_rovuv_cont1 physical_card physical_card_change_tip physical_card_confrom
    physical_card_toast pirel_limit recommend_card recommend_card_tip referral_code
    referral_code_agent referral_code_personage referral_code_salesman result_confirm
    resultt_virtual_view upgrade_address_info upgrade_address_information upgrade_floor_name
    upgrade_full_name upgrade_full_name_sub upgrade_home_country_num upgrade_home_country_type
    upgrade_mailing_address_tip1 upgrade_mailing_address_tip3 upgrade_NRIC
    upgrade_occupation_income upgrade_office_hours upgrade_optional upgrade_other_info
    upgrade_personal_info upgrade_pirel upgrade_pirel_master upgrade_residence_status
    upgrade_upload_type1 upgrade_upload_type2 upgrade_uploading upgrade_uploading_documents
    visa_card`,
  bank_: `
    account_name account_name_placeholder account_no account_no_placeholder bic_code
    bic_code_placeholder company_email company_email_placeholder name name_placeholder
    of_account phone recipient_placeholder recipient_type recipient_type1 recipient_type2 uen`,
  benefits_: `
    form_as_per_you form_change_dialog_desc form_change_dialog_title form_change_toast
    form_choose_toast form_investment_checkbox form_investment_checkbox_disclaimer
    form_investment_disclaimer_desc form_investment_disclaimer_title form_investment_ifsat_tip
    form_investment_ifsat_tip_click form_process_change_toast`,
  bill_: `
    billed detail__auth detail__mid detail__posted1 detail__posted2 detail__posted2_sub
    detail__posted_date detail__reference detail__titl detail__title detail__transaction
    detail__transaction_type`,
  biometric_: `
    invalid_by_enrollment not_secure_enough prompt_subtitle prompt_title secret_data_not_found
    verification_failed verification_pay_failed verification_success`,
  call_: `
    more_contacts now operating_hours title`,
  camera_: `
    access_failed desc permission_required`,
  campaign_: `
    bind_success_active_cta bind_success_active_desc bind_success_inactive_desc`,
  cant_: `
    apply_physical_card_dialog_cancle apply_physical_card_dialog_confrim
    apply_physical_card_reason_descript apply_physical_card_reason_title`,
  carbon_: `
    offset_dialog_desc offset_minimum_toast offset_success_toast overview_chart_subtitle
    overview_chart_title overview_footprint_desc overview_footprint_title overview_offset
    overview_offset_action overview_offset_title overview_subtitle overview_title`,
  card_: `
    activate activate_first activate_guide_cta activate_guide_desc activate_guide_title
    activate_have activate_physical_card activate_tip activate_virtual_card active_buttom_text
    active_physical_tip active_physical_tip_title active_success active_success2
    active_success_btn active_success_tip active_success_tip2 active_va_tip active_va_title
    apple_pay_add apple_pay_added apply_zenthe_card_desc apply_zenthe_card_name
    available_spending_balance balance_due change_add_tip change_add_title change_base_address
    change_base_phone change_base_tip1 change_base_tip3 change_base_title
    change_benefits_carbon_desc change_benefits_carbon_title change_benefits_cash_desc
    change_benefits_cash_title change_benefits_effect change_benefits_investment_desc
    change_benefits_investment_title change_benefits_miles_desc change_benefits_miles_title
    change_benefits_more change_benefits_next_effect change_benefits_subtitle
    change_benefits_tip change_benefits_tip_next_date change_benefits_title change_btn
    change_dialog_tip1 change_dialog_tip2 change_dialog_tip3 change_dialog_tip4
    change_dialog_tip_title change_dialog_title change_dialog_title2 change_fee change_fee_tip1
    change_fee_tip2 change_fee_tip3 change_fee_title change_reson change_reson_D change_reson_L
    change_reson_R change_send_tip change_send_title change_tip_tip1 change_tip_title
    change_tips confirmPin contact_us copy_succeeded credit_amount_used credit_available cvv
    expiryDate fee_waiver_bare forbids forbids_confirm forgotPIN freeze_success
    freeze_tip_confirm freeze_tip_content freeze_tip_title frozen holderName imtoken_add_card
    inactive information jumio_app_title jumio_disc1 jumio_disc2 jumio_disc3 list_empty_tip1
    list_empty_tip2 magnetic_close magnetic_close_btn magnetic_close_tip magnetic_desc1
    magnetic_desc2 magnetic_freeze magnetic_open_tip magnetic_open_tip2 magnetic_open_title
    magnetic_replacement magnetic_stripe magnetic_stripe_title management min_balance_due
    newCardPin newPinTip no_credit_card_yet number overview_Accelerated_income
    overview_Amount_range overview_Amount_range_Upgrades overview_Carbon_cash_back_amount
    overview_Carbon_footprint overview_cashback_earned overview_Change_of_interest
    overview_Consumption_type overview_Consumption_type_tip_carbon
    overview_Consumption_type_tip_cashback overview_Consumption_type_tip_investment
    overview_Consumption_type_tip_miles overview_Deadline_date overview_detail_ismax_tip
    overview_detail_title overview_disclaimer overview_Earnings_history overview_equity
    overview_Estimate_cash_back_amount overview_Exchange overview_Expected_mileage
    overview_General_income overview_General_interest overview_Investment_credit
    overview_Modify_information overview_Redemption_miles overview_spent overview_spent_title
    overview_Upgrade_interest overview_Upgrade_interest_tip overview_Upgrade_interest_tip_carbon
    overview_Upgrade_interest_tip_cashback overview_Upgrade_interest_tip_cashback_insert
    overview_Upgrade_interest_tip_investment overview_Upgrade_interest_tip_miles physical_card
    physical_no_applied pin_back pin_length pinSuccessfully resetPinTip singpass_app_title
    singpass_disc1 singpass_disc2 singpass_login status status_activated status_inactive
    to_activate transfer transfer_in transfer_out twoInconsistent unavailable_alert unfreeze
    unfreeze_success unfreeze_tip_confirm unfreeze_tip_content unfreeze_tip_title useNewPin
    va_available velk_blocked_notice view_details view_info_otp_confirm view_info_security_title
    virtaul_active`,
  cash_: `
    bind_success_active_cta bind_success_active_desc bind_success_inactive_cta
    bind_success_inactive_desc bind_success_skip bind_success_title centre_dialog_inactive_cta
    centre_dialog_inactive_desc centre_dialog_inactive_title centre_dialog_nocard_apply
    centre_dialog_nocard_desc centre_dialog_nocard_link centre_dialog_nocard_prompt
    centre_dialog_nocard_title centre_dialog_reviewing_ack centre_dialog_reviewing_desc
    centre_dialog_reviewing_title centre_empty_desc centre_empty_title centre_fundra_badge
    centre_no_usable_card centre_records centre_title detail_amount detail_apply_date
    detail_card_not_found detail_contact_service detail_first_refund detail_instalment_records
    detail_month_refund detail_payee detail_payee_account detail_payee_bank detail_payee_name
    detail_plan detail_prepay_prompt detail_rate detail_service_fee detail_terms detail_title
    detail_total_refund records_apply_amount records_apply_time records_card_no
    records_empty_desc records_empty_title records_fundra_apply records_no_more
    records_repayment_terms records_status_approved records_status_submitted records_tab_fundra
    records_tab_remitto records_terms_months records_title`,
  check_: `
    address_is_different address_management_is_different address_management_same
    address_not_bound address_same`,
  common_: `
    address allow back cancel_upper change change_pwd channel close comfirm completed confirm
    confirm_count continue current_status cvvRule delete deny done edit email enable expiryDateOp
    face_attempts_exceeded failed failed_try_again faileds fomo forgot go_to_settings got_it
    got_it2 got_it3 hello_friend load_failed load_failed_desc loading maximun_text minium_text
    mmRule new_password next no_network no_records note ok ok2 ok3 open padding password
    passwordPlaceholder Paying paynow permission_allow permission_camera permission_face_id
    permission_needed permission_photograph proceed proceed2 processing reference_number refresh
    refund retry return revise security_keypad skip submit succeed success time_per_rule
    try_again try_again_login_err unavailable understood update username wait yyRule`,
  controled_: `
    form_home_phonePlaceholder form_mobile_no form_mobilePlaceholder`,
  demotion_: `
    card_dis1 card_dis2 card_dis3 card_disw card_intro1 card_intro2 card_intro3`,
  deviceMgt_: `
    detail login_time model name`,
  Earnings_: `
    history_At_most history_await_conversion history_await_conversion_subtitle
    history_carbon_offset_time history_Cash_back_title history_Conversion_time
    history_Entry_account history_Entry_method history_Entry_time history_expiration_time
    history_Handling_charge history_Investment_amount_title history_Mileage_redemption_title
    history_no_title history_offset_subtitle history_offset_time history_Redeemable_miles
    history_Redeemed_time history_Redemption_miles`,
  ecm_: `
    address_tip card_personalization complete_address edit_details edit_tip edit_tip2 info_tip
    mailing_postal must_one residential_postal your_information`,
  fee_: `
    waiver_dialog_content waiver_dialog_title waiver_no_bill`,
  fomopay_: `
    input_item usd_tip1 usd_tip2`,
  fundra_: `
    instalment_due instalment_fee instalment_ongoing instalment_settled instalment_term`,
  get_: `
    address_description success_text token_bth`,
  home_: `
    add_rovuv apply_now apply_rovuv available_balance available_spend_limit card_tab_title
    cardShrinkD_btnTitle cardShrinkU_btnTitle enter guide_cashhub_desc guide_cashhub_title
    guide_featrue1 guide_featrue2 guide_featrue3 guide_featrue4 guide_featrue5 guide_featrue6
    guide_featrue7 guide_user1 guide_user2 guide_user3 guide_user4 guide_user5
    kestra_invite_agree_and kestra_invite_agree_prefix kestra_invite_agree_qfc
    kestra_invite_agree_user kestra_invite_apply kestra_invite_consent_failed
    kestra_invite_driver_desc kestra_invite_progress_btn kestra_invite_submit_failed
    kestra_invite_submitted_desc kestra_invite_submitted_title kestra_invite_title
    link_Livechat_open link_Support_open master_apply_remark max_spend no_tip nocard_tip
    pirel_need100 pirel_topup receive tessary_msg total_balance_s`,
  kyc_: `
    add_card apply_card caid_info_tip card_num_rule card_number enter_card_info for_card_holder
    no_card select_identity select_tips success success_btn success_tips times tips1 tips2 tips3
    tips4 tips5 tips6`,
  link_: `
    card card_link card_success`,
  login_: `
    setting_bioLogin setting_confirmPassword setting_confirmPassword_new
    setting_forgotYourPassword setting_noAccountSignUp setting_original_password
    setting_pwdLogin setting_signIn setting_switchAccount`,
  marketingRule_: `
    bt_cnt bt_title cnt2_c cnt2_t cnt_c cnt_t step_1 step_2 step_3 step_4 step_5 step_5txt
    step_link step_t`,
  merchant_: `
    ipp locator nearby`,
  notification_: `
    _mark_read _tab_messages _tab_verification _title _view_activity dialog_content dialog_title
    empty_desc empty_title snackbar`,
  ormint_: `
    revi_note tip title webIion_btnTitle`,
  Partivo_: `
    agree amount_due amount_eligible application_time apply apply2 apply_title bill_installment
    card_no credit_card_number date_format date_format_single detail_months due_date
    due_date_format first_term first_term_single important_tip important_tip_title including
    index_tip installment_amount installment_period installment_period_amount
    installment_period_amount_tip installment_period_first installment_period_residue
    installment_time label_sep minimum_tip months Next no_transactions onetime_fee only_3_years
    page_title page_title_single payment pending plan plan_date_format plan_desc
    plan_label_width please_read please_read_val posted principal processing_fee processing_fee2
    record_bill_installment record_detail_title record_list_title record_single_installmen
    result_status1 result_status2 result_status3 result_status4 saw_detail
    single_installment_amount single_page_amount single_tip Single_title single_transaction
    standard_fee statement_balance status1 status4 status_title0 status_title1 status_title2
    submite_title success_tip term_title text tip tip_desc tip_title total total_num
    transaction_amount view_installments`,
  password_: `
    not_match require_tip rule_length_limit rule_lowercase_limit rule_number_limit
    rule_symbol_limit rule_uppercase_limit`,
  pay_: `
    account albums available_accounts cancel_tip china details details_chanle details_cross
    details_discounted_amount details_discounted_desc details_exchange details_no
    details_original_amount details_qrc_number details_status details_time details_type
    individual input_amount input_amout_err input_pwd inter mechant no no_available_merchant
    not_supported_tessary page_close_bio page_no_setting paying payment_apply_card payment_code
    payment_tips policy_content1 policy_content2 policy_title qr_account qr_bio qr_pwd qr_pwd1
    qr_tips recipient scan_err_tip scan_tip_payment submitted_processing tips tips_qrc tips_text
    to total_amount transaction_time verify_affirm_pwd_tip verify_affirm_pwd_tip1
    verify_bio_fail verify_bio_succeed verify_modify_pwd_tip verify_pwd verify_pwd_tip
    verify_pwd_tip1 verify_pwd_tip3 verify_set_pwd verify_set_pwd_tip verify_set_pwd_tip1
    verify_tips verify_tips1 view_transactions yes`,
  payee_: `
    cooling_toast delete_content tip_content tip_title`,
  permission_: `
    allow camera_subtitle camera_title deny notification_subtitle notification_title`,
  profile_: `
    application_status date_of_birth device_contact_us device_language device_log_out
    device_version id_no id_type log_out login_setting my_information my_notification
    my_payee_list name nation pay payment_guide phone referral_card status
    update_contact_details virtual_service`,
  pwd_: `
    _enter _enter_again _modify_enter _modify_enter_again _update_success change_btn change_btn1
    change_input_tip change_input_tip1 change_list change_list1 change_tip change_title
    change_type dialog_tip dialog_title forget_title forgot_pwd id_name_sel id_passport id_singa
    id_title invalid_characters not_match_tip try_forgot try_times try_times1`,
  quick_: `
    login login_alert pass_add_card_btn_gpay pass_add_card_btn_gpay_already_added
    pass_add_google_pay pass_add_result_btn pass_add_result_failed pass_add_result_success
    pass_empty_hint pass_google_pay`,
  receive_: `
    account amount bank_transfer enabled input_placeholder local_transfer modifying_amont_tip
    out_amount over_transfer paynow_edit_amount paynow_note paynow_receiving
    paynow_receiving_input paynow_top_up pending_posted policy_terms scan_qr_below
    system_mantenance tessary_agreementTxt tessaryaccount_agreementTxt tessarytoken_agreementTxt
    tips velk_clear_amount velk_set_amount velk_tips1 velk_view_tran`,
  Redemption_: `
    miles_account miles_Account_information miles_account_placeholder
    miles_edit_Account_information miles_Family_name miles_Family_name_placeholder
    miles_input_Custom miles_input_error miles_input_placeholder miles_name
    miles_name_placeholder miles_tip1 miles_tip2 miles_tip3 update_account`,
  remitto_: `
    _sel_bank add_new cash_arrive cash_balance cash_bank cash_card cash_comments
    cash_comments_rule cash_comments_rule2 cash_fee cash_payment_rule cash_purpose
    cash_sel_account cash_sel_card cash_sel_pay_card cash_tips cash_tips_extra cash_title
    cash_transfer confirm_amt confirm_title detail_account detail_arrived detail_business
    detail_confirm_received detail_no detail_order detail_payee_name detail_payment_
    detail_payment_F detail_payment_I detail_payment_null detail_payment_P detail_payment_S
    detail_progress detail_refund_F detail_refund_I detail_refund_P detail_refund_payment_trand
    detail_refund_payment_trandF detail_refund_payment_trandI detail_refund_payment_trandnull
    detail_refund_payment_trandP detail_refund_payment_trandS detail_refund_payment_trandSTB
    detail_refund_S detail_time detail_trand_F detail_trand_I detail_trand_N_F detail_trand_N_P
    detail_trand_N_S detail_trand_P detail_trand_pay_ detail_trand_pay_F detail_trand_pay_I
    detail_trand_pay_null detail_trand_pay_P detail_trand_pay_S detail_trand_S detail_trand_STB
    guide_continue guide_tips needCertification_tip not_received notes payee_empty_desc
    payee_empty_title payee_no_match_desc payee_no_match_title received record_title required
    search tips title to_transfer transactions transfer_num_tip transfer_purpose
    transfer_purpose_please`,
  repayment_: `
    aaa_important_reminder aaa_IR_content1 aaa_IR_content2 aaa_IR_content2_in aaa_no_more
    aaa_pay_with aaa_tip2 aaa_title aaa_trading_tip account available_amount available_balance
    back back_tip beneficiary_bank beneficiary_bank_address billed_unbilled card_bill_info
    choose_receive choose_repay_method credited_operated_fomo_pay credited_real_time
    credited_real_time_tips credited_real_time_title devault_pay_desc down_qr enter_other_amount
    enter_sgd exist_page_btn1 exist_page_btn2 exist_page_contant failed failed_down failed_tip
    finished_down fommoview_title fomo_fee_tips2 fomo_policy fomo_repay_amount
    fomo_repayment_amount fomo_service_fee fomo_user_agreement fomopay insufficient_balance
    limit_less limit_toast limit_two_thousand maintenance mini_due no_period pay pay_amount
    pay_due_amount pay_mini_due_amount payment_account qr_tip1 qr_tip2 qr_tip3 Rechageview_title
    return_to_card scan_qr_bank scan_qr_below scan_qr_below2 stay success success_tip
    tessary_amount tessary_amount_left token total_balance_due total_minimmum_due
    use_choose_to_pay use_paynow use_va use_your_to_repay va_no_tip vapay_failed_tip`,
  reseive_: `
    by_payNow choose_top_up_method2 edit_amount lomary_topup lomary_topup_usd payment_failed
    payment_failed_desc payment_success top_up_amount`,
  routeName_: `
    carbon_overview card_application_status card_application_supporting_document
    card_apply_method card_overview card_overview_Redemption_miles cardDetails cardPinRelust
    cardResetPin cardSetPin credit d_digital d_stavel forgotPassword guide home ID_Verification
    loading pay profile receive resetPassword stavel tessary titleCard titlePay titleReceive
    velk_rovuv`,
  rule_: `
    alphabets_apostrophes_fullstops alphabets_apostrophes_fullstops__ alphabets_numbers
    alphabets_numbers2 alphabets_numbers_spaces alphabets_numbers_spaces_chinese
    alphabets_spaces alphabets_spaces_hyphens characters digits email invalid_input
    no_angle_brackets password_length password_required payee_account_name phonenumber_cha
    phonenumber_required phonenumber_sigp`,
  security_: `
    enter_placeholder get_captcha loading verification`,
  select_: `
    date_tip1 date_tip3 date_tip4 date_title`,
  setting_: `
    bio_login close_tip modify_pwd`,
  sheet_: `
    empty_desc empty_title search_empty_desc search_empty_title`,
  signup_: `
    _policy_privacy _policy_terms _policy_tip _success _tip _title`,
  spend_: `
    rewards_amount_gte rewards_amount_lt rewards_expected_cashback rewards_history
    rewards_qfc_bound rewards_rules rewards_rules_page_title rewards_tab_cashback
    rewards_tab_driver rewards_tab_passenger rewards_tier_basic rewards_tier_upgrade
    rewards_title rewards_upgrade_tip_line1 rewards_upgrade_tip_line2 rewards_view`,
  statement_: `
    _amount _balance _billed _card_no _current _last_balance _minimum _posted _present _previous
    _unbilled date`,
  status_: `
    abnormal approved cancel processing rejected submitted supporting_documents`,
  stavel_: `
    instant_top_up second_confirm_tip switch_tip switch_tip2 title toastTitle token_msg
    token_topup`,
  system_: `
    setting_payment_alert_subtitle setting_payment_alert_title setting_title`,
  tessary_: `
    3_month 6_month all bank_topup btn cell_repayment currency digital_topup features first
    guid1 guid2 guid3 have_bound increase_spend_limit increased increased_tips instantly_credit
    linked lite lite_2 lites month multiple multiple_tips repayment repayment_tips step4
    tab_account tab_account_usd time tips tips_accout tips_accout_usd tips_token tips_token_next
    title top_tips total visit withhold`,
  threeds_: `
    approved_desc approved_title bio_enable_content bio_enable_ok bio_enable_title
    bio_enroll_failed bio_enroll_succeed bio_enroll_succeed_txn bio_locked_toast
    bio_not_enrolled_toast bio_verifying btn_back_merchant btn_back_merchant_sec btn_cancel
    btn_confirm btn_contact_cs btn_done btn_ok btn_reject btn_retry btn_review bubble_first_hint
    bubble_pending cancelled_desc cancelled_title countdown_banner cs_call cs_more cs_title
    denied_desc denied_title enroll_add_card_failed enroll_add_card_first
    enroll_card_success_desc enroll_card_success_title enroll_frozen enroll_send_frozen
    enroll_send_limit enroll_tip_action enroll_tip_text enroll_unavailable failed_desc
    failed_title label_amount label_card label_merchant label_region label_time list_countdown
    list_empty list_empty_desc list_state_approved list_state_limit
    list_state_merchant_cancelled list_state_no_channel list_state_other_device
    list_state_pending list_state_processing list_state_rejected list_state_sms
    list_state_timeout load_failed otp_enter otp_resend otp_resend_in otp_send_failed
    otp_sent_to otp_title otp_wrong_1 otp_wrong_2 otp_wrong_again processing_wait
    reject_confirm_content reject_confirm_ok reject_confirm_title reject_hint
    result_approved_fingerprint result_approved_otp result_merchant_cancelled
    result_no_verifiable_channel result_other_device_handled result_switched_to_sms
    result_timeout result_timeout_body result_user_denied result_verify_failed_limit sheet_title`,
  time_: `
    custom_date end end_please limit start start_please tip_max1100 tip_min`,
  upi_: `
    wx_dialog_location_dialog_body wx_dialog_location_dialog_left_button
    wx_dialog_location_dialog_right_button wx_dialog_location_dialog_title`,
  upload_: `
    address_file_sg address_file_sg_btn address_file_sg_desc address_file_zh_btn
    address_file_zh_desc1 address_file_zh_desc2 address_file_zh_desc3`,
  va_: `
    _policy_terms _policy_tip apply_credit_card_tip apply_now_tips deposit fomo_topup index_tips
    link_confirm manual_repay re_payment terms_cond_title title to_va token_topup topup triplea
    view_all withhold`,
  version_: `
    del_log update update_alert update_button upload_log`,
  virtual_: `
    account_beneficial_address account_beneficial_name account_beneficiary_account
    account_copy_all account_email account_info_over_title1 account_info_over_title2
    account_info_over_title3 account_info_over_title4 account_info_singa_alert
    account_info_singa_desc310 account_info_singa_desc33 account_info_singa_desc34
    account_info_singa_title1 account_info_singa_title2 account_info_singa_title3
    account_info_singa_title3_extra account_phone account_sgd account_swift_code account_tips_30
    account_tips_50 account_tips_60 account_usd choose_credit_tips sing_tips_1 sing_tips_2
    sing_tips_3 transactions transactions_current_status transactions_detail
    transactions_post_time transactions_reference transactions_service_charge
    transactions_transaction_account transactions_transaction_channel
    transactions_transaction_id transactions_transaction_time transactions_transaction_type`,
  vtoken_: `
    stavel_link1 stavel_link2 stavel_link3 where_link`,
};

/**
 * Joins each family to its endings without adding a separator, so underscores count as written:
 * "agreement_" with "update_title" gives "agreement_update_title", and "apply_" with "_title"
 * gives "apply__title". Without the trim, the line breaks around each list would yield empty
 * endings, and the bare family name would pass for a key. The lists are plain text that the
 * compiler can't check against `MessageKey`, so a misspelt ending shows only when
 * `locales.test.ts` compares the set with the tables. Endings such as "detail_payment_null" cover
 * the key that `familyKey` forms for an absent code. A repeated key counts once.
 */
export const messageInventory: ReadonlySet<string> = new Set(
  Object.entries(endingsByFamily).flatMap(([family, endings]) =>
    endings
      .trim()
      .split(/\s+/)
      .map((ending) => family + ending),
  ),
);
