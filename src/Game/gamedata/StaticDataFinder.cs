namespace Kestrova;

/// Finds records of the catalogue.
public static class StaticDataFinder
{
    public static List<LanguageBibleStaticData> GetAllLocalisationBibles() => [.. StaticDataManager.Languages];
}
