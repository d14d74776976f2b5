namespace Kestrova;

/// A card on a shelf of the shop, small or large.
interface IStoreCard
{
    ContentBundleStaticData Bundle { get; }

    /// The player has more or less money than before.
    void Refresh();

    /// Marks the card that the player was led to.
    void Mark();
}
