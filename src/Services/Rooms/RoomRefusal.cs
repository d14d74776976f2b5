namespace Services;

/// <summary>Why a player can't enter a room. The game knows these codes.</summary>
sealed class RoomRefusal(int code, string reason) : Exception(reason)
{
    public int Code => code;

    public static RoomRefusal NoMatchingRoom => new(32760, "No match found");
    public static RoomRefusal NoSuchRoom => new(32758, "Game does not exist");
    public static RoomRefusal NoSuchSeat => new(32748, "No such seat");
    public static RoomRefusal AlreadyInside => new(32746, "The player is in this room already");
    public static RoomRefusal Closed => new(32764, "Game closed");
    public static RoomRefusal RoomFull => new(32765, "Game full");
    public static RoomRefusal TooOften => new(32745, "Too often");
    public static RoomRefusal ServerFull => new(32762, "Server full");
}
