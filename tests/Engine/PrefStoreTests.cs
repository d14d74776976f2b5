/*
 * Checks that preferences survive restarts, torn writes, damaged files and a folder that cannot be
 * made yet. Opening another PrefStore on the same folder stands for starting the program again.
 * The tests then damage the journal or snapshot files between two openings and look at what is
 * still read.
 */
namespace Engine.Tests;

public sealed class PrefStoreTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each test has its own folder, which Dispose
    /// deletes.
    /// </summary>
    readonly GameFolders folders = GameFolders.In(Directory.CreateTempSubdirectory("prefs").FullName);

    PrefStore Open() => new(folders, new GameLog());

    string Folder => Path.Combine(folders.Player, "preferences");

    /// <summary>
    /// Compares the names as numbers, since as text "10" would come before "9".
    /// </summary>
    string Newest(string kind) => Directory.GetFiles(Folder, "*." + kind)
        .MaxBy(file => int.Parse(Path.GetFileNameWithoutExtension(file)))!;

    [Fact]
    public void Values_outlive_the_program_even_without_a_proper_end()
    {
        var first = Open();
        first.Set("text", "déjà vu");
        first.Set("number", 7);
        first.Set("real", 0.5f);
        first.Set("deleted", 1);
        first.Set("deleted", null);
        // The first store is still open here, so what the second reads was written by Set and not
        // by Dispose.
        using var second = Open();
        Assert.Equal("déjà vu", second.Get("text"));
        Assert.Equal(7, second.Get("number"));
        Assert.Equal(0.5f, second.Get("real"));
        Assert.Null(second.Get("deleted"));
        first.Dispose();
    }

    [Fact]
    public void A_write_cut_short_loses_only_itself()
    {
        using (var store = Open())
        {
            store.Set("kept", 1);
            store.Set("torn", 2);
        }

        var journal = Newest("journal");
        // Three bytes off the end reach only into the entry written last.
        File.WriteAllBytes(journal, File.ReadAllBytes(journal)[..^3]);
        using var again = Open();
        Assert.Equal(1, again.Get("kept"));
        Assert.Null(again.Get("torn"));
    }

    [Fact]
    public void A_damaged_snapshot_is_replaced_by_the_one_before_and_all_changes_since()
    {
        using (var store = Open())
            store.Set("early", 1);

        using (var store = Open())
            store.Set("late", 2);

        var snapshot = Newest("snapshot");
        var bytes = File.ReadAllBytes(snapshot);
        // Inverts one byte, so that the newest snapshot is refused and both values must come from
        // the older files.
        bytes[12] ^= 255;
        File.WriteAllBytes(snapshot, bytes);
        using var again = Open();
        Assert.Equal(1, again.Get("early"));
        Assert.Equal(2, again.Get("late"));
    }

    [Fact]
    public void A_flipped_bit_costs_one_entry_and_is_reported()
    {
        using (var store = Open())
            for (var i = 0; i < 5; i++)
                store.Set($"key {i}", $"value {i}");

        var journal = File.ReadAllBytes(Newest("journal"));
        // Damages each byte of the journal in turn, one bit at a time, with the bit's place
        // changing along with the index.
        for (var index = 0; index < journal.Length; index++)
        {
            // Only the damaged journal is put back, so no snapshot can make up for the lost entry.
            Directory.Delete(Folder, true);
            Directory.CreateDirectory(Folder);
            journal[index] ^= (byte)(1 << index % 8);
            File.WriteAllBytes(Path.Combine(Folder, "1.journal"), journal);
            // The same XOR a second time restores the byte for the next round.
            journal[index] ^= (byte)(1 << index % 8);
            var log = new GameLog();
            var warnings = 0;
            log.Written += (_, _) => warnings++;
            using var again = new PrefStore(folders, log);
            // Counts the entries that still belong together, such as "key 3" with "value 3". Four
            // of five means that reading goes on behind the damage.
            Assert.Equal(4, again.Keys.Count(key => (string?)again.Get(key) == key.Replace("key", "value")));
            Assert.Equal(1, warnings);
        }
    }

    [Fact]
    public void What_cant_be_written_yet_is_kept_until_it_can()
    {
        // A file in its place keeps the store from creating the folder.
        File.WriteAllText(Folder, "where the folder should be");
        using (var store = Open())
        {
            store.Set("number", 1);
            Assert.True(store.HasUnsavedChanges);
            // Clears the way before the block ends, so the store can still write when it is
            // disposed of.
            File.Delete(Folder);
        }

        using var again = Open();
        Assert.Equal(1, again.Get("number"));
        Assert.False(again.HasUnsavedChanges);
    }

    public void Dispose() => Directory.Delete(folders.Player, true);
}
