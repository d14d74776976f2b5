namespace Kestrova;

/// This client's copy of the room that it is in.
public sealed class JoinedRoom(string name, int places, string seat)
{
    readonly SortedDictionary<int, RoomMember> members = [];

    public string Name => name;
    public int Places => places;

    /// With it a lost player comes back to his own place.
    public string Seat => seat;

    public bool IsOpen { get; set; } = true;
    public bool IsVisible { get; set; }
    public int Master { get; set; }
    public int Own { get; init; }

    public RoomValues Values { get; } = [];

    /// By number, virtual ones too.
    public IReadOnlyCollection<RoomMember> Members => members.Values;

    public RoomMember? Find(int number) => members.GetValueOrDefault(number);

    public void Put(RoomMember member) => members[member.Number] = member;

    public void Remove(int number) => members.Remove(number);

    public RoomMember Local => members[Own];
}
