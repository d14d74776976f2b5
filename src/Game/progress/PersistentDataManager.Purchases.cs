namespace Kestrova;

public static partial class PersistentDataManager
{
    public static bool IsOwningBundle(ContentBundleStaticData? bundle) =>
        bundle != null && playerData?.ownedBundleIds.Contains(bundle.pk) == true;

    /// A price that looks like one.
    public static int RoundOff(int number) => number switch
    {
        < 50 => 50,
        <= 100 => 100,
        <= 1000 => RoundUp(number, 50),
        <= 10000 => number / 100 * 100 + (number % 100 < 50 ? 0 : 100),
        _ => number / 1000 * 1000 + (number % 1000 < 491 ? 0 : 1000),
    };

    static int RoundUp(int number, int step) => (number + step - 1) / step * step;
}
