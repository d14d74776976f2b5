namespace Kestrova;

/// News from the maker.
public static class NewsFeedManager
{
    public static void Initialize() { }
}
