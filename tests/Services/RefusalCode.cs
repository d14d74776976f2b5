namespace Services.Tests;

/// <summary>Codes with which the services refuse a request. Games know them, so they never change.</summary>
static class RefusalCode
{
    public const int BadRequest = -10001;
    public const int NotAllowed = -10002;
    public const int NoProfile = -10003;
    public const int ProfileExists = -10004;
    public const int ProfileChanged = -10005;
    public const int NotFound = -10006;
    public const int NotEnough = -10007;
    public const int Limit = -10008;
}
