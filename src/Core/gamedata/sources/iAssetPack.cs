namespace Kestrova;

/// Nothing in the game uses this. Objects that come with packs of pictures and models, which lie on the web too.
public sealed class iAssetPack : iWeb;
