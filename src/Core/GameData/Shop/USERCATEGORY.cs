namespace Kestrova;

/// <summary>Players by what they have spent.</summary>
public enum USERCATEGORY { NONE, NPU, MINNOWS, DOLPHINS, WHALES, ALL }
