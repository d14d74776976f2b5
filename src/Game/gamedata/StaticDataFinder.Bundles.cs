/*
 * Looks up a content bundle by id under its table key.
 */
namespace Kestrova;

public static partial class StaticDataFinder
{
    public static ContentBundleStaticData? GetContentBundle(string id) =>
        GetInfo<ContentBundleStaticData>(RudidStaticDataMap.CONTENTBUNDLEKEY, id);
}
