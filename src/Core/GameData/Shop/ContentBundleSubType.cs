namespace Kestrova;

public enum ContentBundleSubType { None = -1, MaxOut, StarterPack, MAX = 30 }
