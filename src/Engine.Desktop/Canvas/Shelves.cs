namespace Engine.Desktop;

/// <summary>A place in a sheet, in pixels.</summary>
readonly record struct AtlasRegion(int X, int Y, int Width, int Height);

/// <summary>Finds room for pictures in a sheet, on shelves for pictures of about the same height. They can give their room back.</summary>
sealed class Shelves
{
    const int HeightStep = 8;

    sealed class Shelf(int y, int height, int width)
    {
        public int Y = y;
        public int Height = height;
        public readonly List<(int From, int To)> Free = [(0, width)];

        public int Find(int minWidth) => Free.FindIndex(f => f.To - f.From >= minWidth);
    }

    readonly int width;
    readonly List<Shelf> shelves;

    public Shelves(int width, int height)
    {
        this.width = width;
        shelves = [new(0, height, width)];
    }

    bool IsEmpty(Shelf shelf) => shelf.Free is [var all] && all == (0, width);
    public bool AreEmpty => shelves.TrueForAll(IsEmpty);

    public AtlasRegion? Allocate(int neededWidth, int neededHeight)
    {
        if (neededWidth > width)
            return null;

        // A shelf of about this height, else a new one, else any that is high enough
        var shelf = shelves.Find(s => !IsEmpty(s) && s.Height >= neededHeight && s.Height <= neededHeight * 5 / 4 + HeightStep && s.Find(neededWidth) >= 0)
            ?? Open(neededHeight)
            ?? shelves.Find(s => s.Height >= neededHeight && s.Find(neededWidth) >= 0);
        if (shelf is null)
            return null;

        var index = shelf.Find(neededWidth);
        var (from, to) = shelf.Free[index];
        if (to - from == neededWidth)
            shelf.Free.RemoveAt(index);
        else
            shelf.Free[index] = (from + neededWidth, to);

        return new(from, shelf.Y, neededWidth, neededHeight);
    }

    /// <summary>A new shelf, cut from the lowest empty one that is high enough.</summary>
    Shelf? Open(int height)
    {
        var room = shelves.Where(s => IsEmpty(s) && s.Height >= height).MinBy(s => s.Height);
        if (room is null)
            return null;

        height = Math.Min(room.Height, (height + HeightStep - 1) / HeightStep * HeightStep);
        if (height == room.Height)
            return room;

        var shelf = new Shelf(room.Y, height, width);
        room.Y += height;
        room.Height -= height;
        shelves.Insert(shelves.IndexOf(room), shelf);
        return shelf;
    }

    public void GiveBack(AtlasRegion place)
    {
        var index = shelves.FindIndex(s => s.Y == place.Y);
        var free = shelves[index].Free;
        var next = free.FindIndex(f => f.From >= place.X + place.Width);
        if (next < 0)
            next = free.Count;

        free.Insert(next, (place.X, place.X + place.Width));
        Join(free, next);
        Join(free, next - 1);
        if (!IsEmpty(shelves[index]))
            return;

        JoinShelves(index);
        JoinShelves(index - 1);
    }

    static void Join(List<(int From, int To)> free, int index)
    {
        if (index < 0 || index + 1 >= free.Count || free[index].To != free[index + 1].From)
            return;

        free[index] = (free[index].From, free[index + 1].To);
        free.RemoveAt(index + 1);
    }

    void JoinShelves(int index)
    {
        if (index < 0 || index + 1 >= shelves.Count || !IsEmpty(shelves[index]) || !IsEmpty(shelves[index + 1]))
            return;

        shelves[index].Height += shelves[index + 1].Height;
        shelves.RemoveAt(index + 1);
    }
}
