namespace Kestrova;

/// <summary>An air strike that the mission lends to a player who has none. A lesson shows how to call it. Unused, it goes back.</summary>
public sealed class LentAirStrike : Component
{
    const string Strike = nameof(GiftType.AirStrike);

    protected override void OnCreated() => Listen(MessageManagerScript.MissionEndEventList, _ => TakeBack());

    protected override void OnDestroyed() => TakeBack();

    [Message] void Offer()
    {
        if (PersistentDataManager.GetNumGifts(Strike) == 0)
            PersistentDataManager.LentGift = Strike;

        MessageManagerScript.OnInGameCondFtueEvent(eINGAME_FTUE_SAVE_STATE.Air_Strike);
    }

    static void TakeBack() => PersistentDataManager.LentGift = "";
}
