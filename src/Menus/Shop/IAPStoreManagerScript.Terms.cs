namespace Kestrova;

/// <summary>How things are sold: the rows of the catalogue, and what an experiment changes in them.</summary>
partial class IAPStoreManagerScript
{
    const string VariableType = "HVVABRIABLE";

    static void ApplyTerms()
    {
        foreach (var bundle in StaticDataFinder.GetAllContentBundles())
        {
            bundle.UpdatePmtConfig();
            foreach (var url in (string[])[bundle.bundleImageUrl, bundle.bannerImageUrl, bundle.homeBannerImageUrl])
                if (url != "")
                    HVImageUtil.DownloadImagesFromUrl(url, null);
        }

        StaticDataFinder.GetAllDrones().ForEach(drone => drone.UpdatePmtConfig());
        StaticDataFinder.GetAllWeapons().ForEach(weapon => weapon.UpdatePmtConfig());
        MessageManagerScript.ContentBundleStaticDataRefresh();
    }

    /// <summary>
    /// Applies each row of an experiment to the first bundle, drone or weapon with its key. A record that has already copied its price gets
    /// the new one when its terms are applied again.
    /// </summary>
    public static void GOWAbTesting(List<AbTestingJson> experiment)
    {
        if (experiment.Count == 0)
            return;

        foreach (var row in experiment)
            TermsOf(row.pk)?.SetAbTestingValue(row);

        HVGameVariable.Instance.AbTestingList = experiment.FindAll(row => row.Type == VariableType);
        HVGameVariable.Instance.Init(true);
    }

    static PmtParamConfig? TermsOf(string pk) => StaticDataFinder.GetContentBundle(pk)?.paramConfig
        ?? StaticDataFinder.GetRudid(pk)?.paramConfig ?? StaticDataFinder.GetWeapon(pk)?.paramConfig;
}
