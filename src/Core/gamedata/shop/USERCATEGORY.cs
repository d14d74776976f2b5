namespace Kestrova;

/// Players by what they have spent.
public enum USERCATEGORY { NONE, NPU, MINNOWS, DOLPHINS, WHALES, ALL }
