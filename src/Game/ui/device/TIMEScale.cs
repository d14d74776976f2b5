namespace Kestrova;

/// Lets developers run the game faster.
public sealed class TIMEScale : Component
{
    sealed class Switch
    {
        public bool IsOn;
    }

    static readonly PerGame<Switch> shown = new();

    public static bool ISShowTime { get => shown.Value.IsOn; set => shown.Value.IsOn = value; }

    protected override void OnCreated()
    {
        if (!Build.IsDevelopment)
            return;
        Owner.Screen(order: 1000);
        var page = Owner.Box().Left(16).Top(120).Size(200, 180).Add<DebugPage>();
        page.Draw = () =>
        {
            if (!ISShowTime)
                return;
            if (page.Button("TIME ++") && Time.Scale < 20)
                Time.Scale++;
            if (page.Button("TIME --") && Time.Scale > 1)
                Time.Scale--;
        };
    }
}
