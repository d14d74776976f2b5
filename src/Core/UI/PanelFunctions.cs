namespace Kestrova;

/// <summary>What buttons ask for: the method of that name on the panel manager, or on the panel that the button stands on.</summary>
public enum PanelFunctions
{
    Default, GoToState, CallEvent, PreviousState, ActivatePopUp, DeactivatePopUp,

    /// <summary>Shares a picture of the screen, with a sentence about the mission.</summary>
    PostToFB,

    /// <summary>Deletes all of the player's progress, after asking.</summary>
    ClearPrefs,

    /// <summary>Shares a text about a mission or the player's achievements.</summary>
    FaceBookPost = 9,

    // From here on the panel itself has the method.
    PANEL = 100, ExitPanel, SelectTab, BackATab, ToggleLanguage, ToggleSetting, ClickedOnDisabledButton,
    ToggleShareVideo, ConfirmSkipChallenge = 123, ClickWeaponSlot, MissionSelected, DragWeapon, DropWeapon,
    PlayMission, GoToMissionSummary, SortChallenges, SortLeaderboard, SendItem, SelectGiftToSend, SearchCarousel,
    ClaimGift, SkipChallenge, TauntFriend, DisplayWeaponOptions, UpgradeScreenPopUps, ConfirmUpgradeSelectedItem,
    WeaponUpgraded, ShowSelectedRudid, UpdatePanelArt, UpgradeRudidScreenPopUps, EquipWeapon, UpgradeSelectedItem,
    ShowCurrencyOptions, HideCurrencyOptions, EquipRudid, SortCarouselByWeaponType, ToogleMissionInfo, GoToStore,
    GoToLoadout, GetGiftDescription, ToggleMissionBriefing, EquipBooster, ClickBoosterSlot, UpgradeWithGift,
    ClickedStickerSlot, UpdateFriendsList,

    /// <summary>Goes back to the previous screen.</summary>
    BackButtonUIConstants,
    NextItem, PreviousItem,
    WeaponSelect = 200, ToggleFLIR, WeaponFire, WeaponStopFiring, WeaponCycle, ToggleObjectiveTab, FireSpecial,
    ToggleZOOM,
    QuitGame = 250, RestartGame, PauseGame, UnpauseGame, ToggleSound,
    SkipResults = 300, NextResults, PreviousResults, ShareVideo,
    LoginSocial = 400, InviteNewUsers,
    CallTapJoyOffer = 500, CallAdColonyCashOffer, CallAdColonyGoldOffer, CallOfferSection,
    PurchaseRegularCurrency = 600, PurchaseBundle, ReloadStore,
    StartDownloadProcess = 700,
    BuyButtonClicked = 750,
    StaterPackClick = 800, EulaContinue, EulaTermsServices, EulaEndUser, EulaPrivacyPolicy,
    GOWSpecialOffer = 1800,
    InboxItemClaimButton = 2000, DailyRewardsClaim, MoreGameClicked, GOTOLiveEvent, GoToGoldSection, GoToCashSection,
    GoToInbox, GoToDailyMission, OpenPrivacyPolicyURL, OpenPreRegistration, SubscriptionBuy, ClickURL, KillShot,
    GoToZombieMode, HUDFreeReward, GoPremiumButton, FullUpgrade, showRudidRepairPopup, GOTOPVPMode,
    GoToBattleTokenSection, GoToTicketsSection,
}
