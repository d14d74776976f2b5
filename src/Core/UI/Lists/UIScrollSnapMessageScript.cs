namespace Kestrova;

/// <summary>Nothing in the game uses this. What carousels and the screens around them tell each other; the object names the carousel.</summary>
public static class UIScrollSnapMessageScript
{
    /// <summary>Screens ask the carousel to lay out its pages.</summary>
    public static readonly Signal<SceneObject?> OnDistributePages = new();

    /// <summary>Screens ask the carousel to make its pages catch the pointer.</summary>
    public static readonly Signal<SceneObject?> OnCreateColliderForScroll = new();

    /// <summary>Screens ask the carousel to go to a page.</summary>
    public static readonly Signal<int, SceneObject?> OnCenterObj = new();
    public static readonly Signal<int, SceneObject?> OnNextItemIndex = new();

    /// <summary>Whether the button to the previous (0) or next page (1) can be used.</summary>
    public static readonly Signal<int, bool, SceneObject?> OnNavigationButton = new();

    /// <summary>Carousels tell which page comes to the middle.</summary>
    public static readonly Signal<int> OnMoveNextScreen = new();

    /// <summary>Carousels tell which page was chosen.</summary>
    public static readonly Signal<int> OnSelectedItemIndex = new();
    public static readonly Signal<int, SceneObject?> OnCenteItem = new();

    /// <summary>The mark of a page was clicked.</summary>
    public static readonly Signal<int, SceneObject?> OnScrollItemClick = new();
}
