namespace Kestrova;

/// <summary>A card on a shelf of the shop, small or large.</summary>
interface IStoreCard
{
    ContentBundleStaticData Bundle { get; }

    /// <summary>The player has more or less money than before.</summary>
    void Refresh();

    /// <summary>Marks the card that the player was led to.</summary>
    void Mark();
}
