namespace Kestrova;

/// <summary>Nothing in the game uses this. Objects that come with packs of pictures and models, which lie on the web too.</summary>
public sealed class iAssetPack : iWeb;
