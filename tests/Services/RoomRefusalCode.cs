namespace Services.Tests;

/// <summary>Codes with which the services let a player into no room.</summary>
static class RoomRefusalCode
{
    public const int TooOften = 32745;
    public const int AlreadyInside = 32746;
    public const int NoSuchSeat = 32748;
    public const int NoSuchRoom = 32758;
    public const int NoMatchingRoom = 32760;
    public const int ServerFull = 32762;
    public const int Closed = 32764;
    public const int RoomFull = 32765;
}
