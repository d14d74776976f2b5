namespace Kestrova;

/// <summary>Nothing in the game uses this. Objects in asset packs, which are on the web, too.</summary>
public sealed class iAssetPack : iWeb;
