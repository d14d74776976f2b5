namespace Engine;

/// <summary>How things come and go on a canvas. All of it runs in real time, also while the game is paused.</summary>
public static class Motion
{
    /// <summary>Starts fast and settles: cubic-bezier(0.2, 0, 0, 1).</summary>
    public static float Settle(float t)
    {
        // Its x is 0.6 s (1 - s)² + s³; the share s that gives t is found by halving.
        var low = 0f;
        var high = 1f;
        for (var i = 0; i < 14; i++)
        {
            var s = (low + high) / 2;
            if (0.6f * s * (1 - s) * (1 - s) + s * s * s < t)
                low = s;
            else
                high = s;
        }

        return 3 * (1 - low) * low * low + low * low * low;
    }

    static Tween Run(SceneObject o, float length, float delay, Action<float> set)
    {
        set(0);
        return new(o, length, set) { Curve = Settle, Delay = delay, RealTime = true };
    }

    static CanvasGroup GetGroup(SceneObject o) => o.GetOrAdd<CanvasGroup>();

    /// <summary>Fades in and slides up a little; neighbours come one after the other.</summary>
    public static Tween Enter(SceneObject panel, int index = 0)
    {
        var group = GetGroup(panel);
        var home = panel.LocalPosition;
        return Run(panel, Look.PanelInTime, index * Look.PanelInInterval, t =>
        {
            group.Alpha = t;
            panel.LocalPosition = home + new Vector3(0, 24 * (1 - t), 0);
        });
    }

    public static Tween Leave(SceneObject panel, Action? completed = null)
    {
        var group = GetGroup(panel);
        var startAlpha = group.Alpha;
        var tween = Run(panel, Look.PanelOutTime, 0, t => group.Alpha = startAlpha * (1 - t));
        tween.Completed = completed;
        return tween;
    }

    public static Tween FadeIn(SceneObject panel)
    {
        var group = GetGroup(panel);
        return Run(panel, Look.PopupInTime, 0, t => group.Alpha = t);
    }

    public static Tween PopUp(SceneObject popup)
    {
        var group = GetGroup(popup);
        return Run(popup, Look.PopupInTime, 0, t =>
        {
            group.Alpha = t;
            popup.LocalScale = new(0.97f + 0.03f * t);
        });
    }
}
