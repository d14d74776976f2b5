namespace Kestrova;

/// <summary>Says that a mission needs more energy, and shows how the energy refills.</summary>
public sealed partial class D_Panel_EnergyExaustPopup : DialogPanel
{
    public const string Name = "EnergyExaustNoPopup_UGUI";

    /// <summary>Sets the texts of the next popup, as keys. 'yes' leads to more energy.</summary>
    public static void SetPopUpInformation(string inTitle, string inBody, Action? inYesResponse, Action? inNoResponse = null,
        string inNoLabel = "", string inYesLabel = "", bool useBackInput = false) => popup.Next = new()
    {
        Title = inTitle, Body = inBody, Yes = inYesResponse, No = inNoResponse, NoLabel = inNoLabel, YesLabel = inYesLabel,
        BackKeyAnswers = useBackInput, Cost = popup.Next.Cost,
    };

    /// <summary>Sets the text that replaces "{0}" in the body, for all popups from now on.</summary>
    public static void SetValue(string cost) => popup.Next = popup.Next with { Cost = cost };

    protected override void OnStarted() => ShowEnergy();
    protected override void OnFrame() => ShowEnergy();
}
