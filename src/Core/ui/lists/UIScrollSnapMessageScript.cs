namespace Kestrova;

/// Nothing in the game uses this. What carousels and the screens around them tell each other; the object names the carousel.
public static class UIScrollSnapMessageScript
{
    /// Screens ask: lay out the pages, make them catch the pointer, go to a page.
    public static readonly Signal<SceneObject?> OnDistributePages = new(), OnCreateColliderForScroll = new();
    public static readonly Signal<int, SceneObject?> OnCenterObj = new(), OnNextItemIndex = new();

    /// Whether the button to the previous (0) or next page (1) can be used.
    public static readonly Signal<int, bool, SceneObject?> OnNavigationButton = new();

    /// Carousels tell: this page comes to the middle, was chosen, or its mark was clicked.
    public static readonly Signal<int> OnMoveNextScreen = new(), OnSelectedItemIndex = new();
    public static readonly Signal<int, SceneObject?> OnCenteItem = new(), OnScrollItemClick = new();
}
