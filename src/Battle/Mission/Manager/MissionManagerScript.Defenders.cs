namespace Kestrova;

public sealed partial class MissionManagerScript
{
    // True once these alerts were shown.
    bool showDefenderFallingAlert;
    bool showOnYourOwnAlert;

    /// <summary>Warns a player who looks elsewhere that the soldiers under attack are falling.</summary>
    void WarnPlayerOfDefenderLosses()
    {
        if (Currentmissiondata?.type != missionType.Defense)
            return;

        var soldiers = FindUnitsWithTagInLayer("Soldier", LayerType.Ally).FindAll(IsLiving);
        if (soldiers.Exists(soldier => soldier.Get<UIUnitScript>() is { m_OnScreen: true }))
            return;

        if (soldiers.Count < 2)
            Alert(ref showOnYourOwnAlert, "Label_FightOnOwn");
        else if (soldiers.Count <= 3)
            Alert(ref showDefenderFallingAlert, "Label_Defender_falling_alert");

        static void Alert(ref bool wasShown, string text)
        {
            if (!wasShown)
                MessageManagerScript.ShowMissonAlerrtEvent(text);

            wasShown = true;
        }
    }
}
