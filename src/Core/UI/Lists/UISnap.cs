namespace Kestrova;

/// <summary>Two buttons that page through a carousel. All carousels of a scene get the same signals.</summary>
public sealed class UISnap : Component
{
    /// <summary>The page to go to.</summary>
    public static readonly Signal<int> OnMoveNextScreen = new();

    public static readonly Signal<int> OnSetMaxScreen = new();
    public static readonly Signal<int> OnSetCurrentScreen = new();

    /// <summary>Lays out the pages of the carousel with that object's name.</summary>
    public static readonly Signal<SceneObject> OnDistributePages = new();

    /// <summary>Page button (0: previous, else next). True enables it, despite the name.</summary>
    public static readonly Signal<int, bool> OnSetButtonInactive = new();

    /// <summary>The whole carousel, with its pages and these buttons. <see cref="OnDistributePages"/> finds it by its name.</summary>
    public SceneObject? m_ParrentObj;

    public SceneObject? Container;
    public Control? NextButton;
    public Control? PrevButton;

    public int MaxScreen { get; private set; } = 1;
    public int CurrentScreen { get; private set; }

    protected override void OnStarted()
    {
        Listen(OnSetMaxScreen, max => MaxScreen = max);
        Listen(OnSetCurrentScreen, index => CurrentScreen = index);
        Listen(OnDistributePages, DistributePages);
        Listen(OnSetButtonInactive, SetButtonInactive);
        NextButton?.Clicked += () => MoveTo(CurrentScreen + 1);
        PrevButton?.Clicked += () => MoveTo(CurrentScreen - 1);
    }

    void MoveTo(int page)
    {
        if (page < 0 || page >= MaxScreen)
            return;

        CurrentScreen = page;
        OnMoveNextScreen.Raise(page);
    }

    void SetButtonInactive(int buttonIndex, bool isUsable) => (buttonIndex == 0 ? PrevButton : NextButton)?.Usable = isUsable;

    /// <summary>Makes every page cover the container.</summary>
    void DistributePages(SceneObject carousel)
    {
        if (Container is null || carousel.Name != m_ParrentObj?.Name)
            return;

        MaxScreen = Container.Children.Count;
        foreach (var page in Container.Children)
            page.Fill();
    }
}
