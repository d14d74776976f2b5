namespace HVPlugins;

public enum HTTPMethod { POST, GET }
