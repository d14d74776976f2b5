namespace Kestrova;

/// <summary>A card on a shelf of the shop, small or large.</summary>
interface IStoreCard
{
    ContentBundleStaticData Bundle { get; }

    /// <summary>Shows the price again, and whether the player can pay it now.</summary>
    void Refresh();

    /// <summary>Marks the card that the player was led to.</summary>
    void Highlight();
}
