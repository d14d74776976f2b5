namespace Kestrova;

/// <summary>Lets developers run the game faster. It stays in front of all scenes until it is switched off.</summary>
public sealed class TIMEScale : LastingManager<TIMEScale>
{
    const int Normal = 1;
    const int MaxTimeScale = 20;

    /// <summary>Whether the buttons that change the game's speed are open. Setting it opens or closes them.</summary>
    public static bool ISShowTime
    {
        get => Exists;
        set
        {
            if (value)
                Init();
            else if (Exists)
                Instance.Owner.Destroy();
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Time.Scale > Normal)   // not in a pause
            Time.Scale = Normal;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Owner.Screen(order: 1000);
        var page = Owner.Box().Left(16).Bottom(16).Size(200, 160).Add<DebugPage>();
        page.Draw = () =>
        {
            if (page.Button("TIME ++") && Time.Scale < MaxTimeScale)
                Time.Scale++;

            if (page.Button("TIME --") && Time.Scale > Normal)
                Time.Scale--;
        };
    }
}
