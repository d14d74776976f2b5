namespace Brevix;

public enum ENVIRONMENT { SANDBOX, PRODUCTION }
