namespace Kestrova;

/// There isn't enough energy for a mission. It shows how it refills while the player looks.
public sealed partial class D_Panel_EnergyExaustPopup : Q_Panel
{
    public const string Name = "EnergyExaustNoPopup_UGUI";

    sealed class Request
    {
        public string Title = "", Body = "";
        public Action? Yes, No;
    }

    static readonly PerGame<Request> request = new();

    Text energy = null!, next = null!;

    /// For the next popup. The texts are keys; 'yes' leads to more energy.
    public static void SetPopUpInformation(string inTitle, string inBody, Action? inYesResponse, Action? inNoResponse)
    {
        var asked = request.Value;
        (asked.Title, asked.Body, asked.Yes, asked.No) = (inTitle, inBody, inYesResponse, inNoResponse);
    }

    protected override void OnFrame()
    {
        if (PlayerEnergyController.Instance.GetEnergyData(PersistentDataManager.gameMode) is not { } pool)
            return;
        energy.Value = $"{pool.m_energyInfo?.m_CurrentEnergylevel ?? 0} / {pool.MaxEnergylevel}";
        next.Value = StaticDataFinder.GetTimeRemainingText(pool.WaitSec, false);
    }

    void Answer(Action? response)
    {
        OnClose();
        response?.Invoke();
    }
}
