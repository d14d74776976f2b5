namespace Kestrova;

/// <summary>Players by what they have spent. NPU are those who have paid nothing.</summary>
public enum USERCATEGORY { NONE, NPU, MINNOWS, DOLPHINS, WHALES, ALL }
