/*
 * Checks that both kinds of storage give back what was stored, and null for a file that is missing
 * or damaged.
 */
namespace Kestrova.Tests;

public class ObjectStorageTests
{
    public sealed record Note
    {
        public string Text = "";
        public int[] Numbers = [];
    }

    [Theory]
    [InlineData(typeof(iDocument))]
    [InlineData(typeof(iCache))]
    public void What_is_stored_comes_back(Type kind)
    {
        using var game = new Game();
        var storage = (ISynchronizeProtocol)Activator.CreateInstance(kind)!;
        Assert.Null(storage.GetObject("notes/first", typeof(Note)));

        // The text has a markup character and a letter outside ASCII, so it survives only if
        // escaping and encoding match on both ways.
        storage.SetObject(new Note { Text = "<ä>", Numbers = [1, 2] }, "notes/first", typeof(Note));
        var read = Assert.IsType<Note>(storage.GetObject("notes/first", typeof(Note)));
        Assert.Equal("<ä>", read.Text);
        Assert.Equal(2, read.Numbers[1]);

        // The two kinds keep their files in different folders, so both places are spoilt and
        // either kind finds a broken one.
        Util.WriteFile(game.Folders.Player + "/notes/first", "{", append: false);
        Util.WriteFile(game.Folders.Player + "/cache/notes/first", "<", append: false);
        Assert.Null(storage.GetObject("notes/first", typeof(Note)));
    }
}
