namespace Kestrova;

/// A card on a shelf of the shop, small or large.
interface IStoreCard
{
    ContentBundleStaticData Bundle { get; }

    /// The player has more or less money than before.
    void Refresh();

    /// Shows the player why he is here.
    void Mark();
}
