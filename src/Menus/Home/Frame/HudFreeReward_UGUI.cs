namespace Kestrova;

/// <summary>On the button that pays for watching a clip: the currency that it pays. Nothing of it is seen where that is unknown.</summary>
public sealed class HudFreeReward_UGUI : Component
{
    const float m_startTime = 0.1f;
    const float PulseDuration = 0.9f;

    protected override void OnStarted()
    {
        var word = HVGameVariable.Instance.Hud_Rewared?[0] ?? "";
        var pays = Array.Find(["gold", "cash"], currency => word.Contains(currency, StringComparison.OrdinalIgnoreCase));
        Owner.Active = pays != null;
        if (pays is null)
            return;

        var glow = Owner.Icon(pays, 30).Fill().Owner.Add<CanvasGroup>();
        _ = new Tween(this, PulseDuration, t => glow.Alpha = 0.6f + 0.4f * t) { Runs = -1, Yoyo = true, Delay = m_startTime };
    }
}
