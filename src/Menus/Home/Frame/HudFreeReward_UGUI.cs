namespace Kestrova;

/// <summary>The currency's icon on the button that pays for watching a video ad. Hidden if the currency is unknown.</summary>
public sealed class HudFreeReward_UGUI : Component
{
    const float m_startTime = 0.1f;
    const float PulseDuration = 0.9f;

    protected override void OnStarted()
    {
        var currencyName = HVGameVariable.Instance.Hud_Rewared?[0] ?? "";
        var iconName = Array.Find(["gold", "cash"], currency => currencyName.Contains(currency, StringComparison.OrdinalIgnoreCase));
        Owner.Active = iconName != null;
        if (iconName is null)
            return;

        var icon = Owner.Icon(iconName, 30).Fill();
        icon.IsOutlined = true;   // it covers a corner of the button's own icon
        var glow = icon.Owner.Add<CanvasGroup>();
        _ = new Tween(this, PulseDuration, t => glow.Alpha = 0.6f + 0.4f * t) { Runs = -1, Yoyo = true, Delay = m_startTime };
    }
}
