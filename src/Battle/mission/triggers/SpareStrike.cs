namespace Kestrova;

/// An air strike that the mission lends to a player who has none. It shows him how it is called, and goes back if he doesn't.
public sealed class SpareStrike : Component
{
    const string Strike = nameof(GiftType.AirStrike);

    PlayerGiftData? lent;

    protected override void OnCreated() => Listen(MessageManagerScript.MissionEndEventList, _ => TakeBack());

    [Message] void Offer()
    {
        if (PersistentDataManager.GetNumGifts(Strike) == 0)
            PersistentDataManager.GetPlayerGiftList().Add(lent = new(Strike, "", "", 0));
        MessageManagerScript.OnInGameCondFtueEvent(eINGAME_FTUE_SAVE_STATE.Air_Strike);
    }

    void TakeBack()
    {
        if (lent != null)
            PersistentDataManager.GetPlayerGiftList().Remove(lent);
        lent = null;
    }
}
