namespace Kestrova;

/// <summary>How things are sold: the rows of the catalogue, and what an experiment changes in them.</summary>
partial class IAPStoreManagerScript
{
    const string VariableType = "HVVABRIABLE";

    /// <summary>Sets prices, amounts and limits from the shop's terms, and downloads the bundles' pictures.</summary>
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
    /// Changes the terms of the bundle, drone or weapon that each row of an experiment names. Prices follow with the next
    /// <see cref="GearStaticData.UpdatePmtConfig"/>.
    /// </summary>
    public static void GOWAbTesting(List<AbTestingJson> experiment)
    {
        if (experiment.Count == 0)
            return;

        foreach (var row in experiment)
            TermsOf(row.pk)?.SetAbTestingValue(row);

        HVGameVariable.Instance.AbTestingList = experiment.FindAll(row => row.Type == VariableType);
        HVGameVariable.Instance.Init(isAbTesting: true);
    }

    static PmtParamConfig? TermsOf(string pk) => StaticDataFinder.GetContentBundle(pk)?.paramConfig
        ?? StaticDataFinder.GetRudid(pk)?.paramConfig ?? StaticDataFinder.GetWeapon(pk)?.paramConfig;
}
