namespace Kestrova;

/// <summary>Nothing in the game uses this. What carousels and the screens around them tell each other; the object names the carousel.</summary>
public static class UIScrollSnapMessageScript
{
    /// <summary>Screens ask: lay out the pages, make them catch the pointer, go to a page.</summary>
    public static readonly Signal<SceneObject?> OnDistributePages = new(), OnCreateColliderForScroll = new();
    public static readonly Signal<int, SceneObject?> OnCenterObj = new();
    public static readonly Signal<int, SceneObject?> OnNextItemIndex = new();

    /// <summary>Whether the button to the previous (0) or next page (1) can be used.</summary>
    public static readonly Signal<int, bool, SceneObject?> OnNavigationButton = new();

    /// <summary>Carousels tell: this page comes to the middle, was chosen, or its mark was clicked.</summary>
    public static readonly Signal<int> OnMoveNextScreen = new(), OnSelectedItemIndex = new();
    public static readonly Signal<int, SceneObject?> OnCenteItem = new();
    public static readonly Signal<int, SceneObject?> OnScrollItemClick = new();
}
