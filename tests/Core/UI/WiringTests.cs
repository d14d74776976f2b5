/*
 * Checks the parts that build and link scene objects from data: groups that make cells for items,
 * triggers, the storing of parts of an object, access to members by path, and the Poller. Lambdas
 * over local variables serve as data sources, so a test can replace the data and let a frame pass.
 * Small private components and templates stand for the cells, and their texts or names show what
 * was built.
 */
namespace Kestrova.Tests;

public class WiringTests
{
    sealed class Cell : Component
    {
        public string Text = "";

        /// <summary>
        /// Reads the item while the cell is being created, so the group must know which item
        /// belongs to this object by then. The parent has to carry the GroupConstructor, or this
        /// fails.
        /// </summary>
        protected override void OnCreated() => Text = $"{Owner.Parent!.Get<GroupConstructor>()!.ItemOf(Owner)}";
    }

    static readonly Template cell = new("WiringTests/cell", o => o.Add<Cell>());
    static readonly Template line = new("WiringTests/line", _ => { });
    static readonly Template red = new("WiringTests/red", _ => { });
    static readonly Template blue = new("WiringTests/blue", _ => { });
    static readonly Template common = new("WiringTests/common", _ => { });

    /// <summary>
    /// Panels and separators have no Cell and are shown by their names.
    /// </summary>
    static string DescribeChildren(SceneObject o) => string.Join(" ", o.Children.Select(c => c.Get<Cell>()?.Text ?? c.Name));

    [Fact]
    public void A_group_has_a_cell_for_each_item_and_follows_its_list()
    {
        using var game = new Game();
        var list = new[] { "a", "b", "c" };
        var group = new SceneObject("group");
        group.Add<GroupConstructor>(g =>
            {
                // The lambda reads the variable anew, which is how the group notices that the
                // whole array was replaced. Three items need two separators, and one needs none.
                g.collection = new(() => list);
                g.TemplateCell = cell;
                g.TemplateSeperator = line;
            });
        game.Step();
        Assert.Equal("a line b line c", DescribeChildren(group));
        list = ["d"];
        game.Step();
        Assert.Equal("d", DescribeChildren(group));
    }

    [Fact]
    public void A_value_shows_its_panel_and_a_value_without_a_panel_changes_nothing()
    {
        using var game = new Game();
        var value = "RED";
        var group = new SceneObject("group");
        group.Add<GroupConstructor>(g =>
        {
            g.collection = new(() => value);
            g.m_commonPanel = new() { panels = [common] };
            g.m_panels = [new() { tag = "red", panels = [red] }, new() { tag = "blue", panels = [blue], requiresCommon = true }];
        });
        // The common panel comes before the tagged one, and just where requiresCommon is set.
        // "green" matches no tag, so the panels of "blue" stay; going back to "red" removes the
        // common panel too.
        foreach (var (next, shown) in new[] { ("red", "red"), ("blue", "common blue"), ("green", "common blue"), ("red", "red") })
        {
            value = next;
            game.Step();
            Assert.Equal(shown, DescribeChildren(group));
        }
    }

    [Fact]
    public void A_trigger_fires_at_its_moments_and_when_what_it_depends_on_changes()
    {
        using var game = new Game();
        var value = 1;
        var log = "";
        new SceneObject("o").Add<ComponentTrigger>(t =>
        {
            t.autoTrigger = true;
            t.records.Add(new(() => log += "on ", LoopEvent.Enabled));
            t.records.Add(new(() => log += "never ", LoopEvent.EachFrame));   // a moment that triggers ignore
            // Has no moment of its own and fires through its dependency: once for the first value
            // and once after the change, however many frames pass between.
            t.records.Add(new(() => log += value + " ", 0, new ReferenceProperty(() => value)));
        });
        game.Run(0.1f);
        value = 2;
        game.Run(0.1f);
        Assert.Equal("on 1 2 ", log);
    }

    [Fact]
    public void A_part_is_stored_when_it_has_changed_or_could_not_be_stored_before()
    {
        using var game = new Game();
        var files = new SyncProtocol(typeof(iDocument).FullName!);
        var folder = $"{game.Folders.Player}/parts";
        var part = $"{game.Folders.Player}/parts/name.xml";
        // Makes a new splitter for each call and tells whether that call wrote the part. The file
        // is deleted once it is found, so a later call cannot take an old file for its own.
        bool IsStored(string name)
        {
            files.instance.SetObject(new EventPrize { Name = name }, "whole.xml", typeof(EventPrize));
            new SceneObject("o").Add<ComponentSpliter>(s =>
            {
                s.objectType = typeof(EventPrize).FullName!;
                s.protocol = files;
                s.dataPath = "whole.xml";
                s.records.Add(new("Name", files, "parts/name.xml"));
                s.records.Add(new("Unknown", files, "parts/unknown.xml"));
            });
            game.Step();
            return Util.ReadFile(part)?.Contains(name) == true && Util.DeleteFile(part);
        }

        // A file with the folder's name makes it impossible to create anything inside, so storing
        // the part fails.
        Util.WriteFile(folder, "where the folder should be", append: false);
        Assert.False(IsStored("Velgian"));
        File.Delete(folder);
        // The first "Velgian" is stored although the same value was tried before, because a failed
        // attempt does not count as stored. The second is unchanged and is not written again, even
        // though its file is gone. What was stored last is thus remembered beyond a single
        // splitter.
        Assert.Equal([true, false, true], new[] { "Velgian", "Velgian", "Lomnan" }.Select(IsStored));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Data_cannot_create_objects_of_another_kind()
    {
        Assert.False(new SyncProtocol().isValid);
        // The type is named by a text, which the compiler cannot check. A type that exists but is
        // no storage protocol ends in an exception instead of an object.
        Assert.Throws<InvalidCastException>(() => new SyncProtocol(typeof(TimeManager).FullName!).instance);
    }

    /// <summary>
    /// Everything that the paths below reach is private or lies in a private class, so access must
    /// not depend on visibility.
    /// </summary>
    sealed class Gauge : Component
    {
        sealed class Needle
        {
            public int Angle { get; set; } = 30;
        }

        readonly Needle needle = new();
        float level = 0.5f;

        void Fill(float factor) => level += factor * needle.Angle;
    }

    [Fact]
    public void Values_and_methods_are_found_by_their_paths()
    {
        using var game = new Game();
        // Made before its object exists. It reads as null until then and finds the object by name
        // later, without being made again.
        var late = ReferenceProperty.FromNamedObject("tank", "Gauge/level");
        Assert.Null(late.Value);
        var tank = new SceneObject("tank");
        var gauge = tank.Add<Gauge>();
        var angle = ReferenceProperty.FromObject(tank, "Gauge/needle/Angle");
        // The text is converted to the type of the member, so an int comes back.
        angle.Value = "2";
        // Must follow the new angle: the level becomes 0.5 + 0.25 * 2 = 1. With the old angle of
        // 30 it would be 8.
        new ReferenceMethod(tank, "Gauge/Fill", ReferenceProperty.Constant(FieldType.FLOAT, "0.25")).Invoke();
        Assert.Equal(2, angle.Value);
        Assert.Equal(1f, late.Value);
        Assert.Equal(gauge, ReferenceProperty.FromObject(tank, "Gauge").Value);
        // Writing to a path that leads nowhere is ignored: it neither throws nor touches the
        // level.
        foreach (var nowhere in new[] { "Gauge/needle/Colour", "Engine/level", "" })
            ReferenceProperty.FromObject(tank, nowhere).Value = 3;

        Assert.Equal(1f, late.Value);
    }

    sealed class Label : Component
    {
        public ReferenceProperty Name = null!;

        /// <summary>
        /// Binds to the item of the surrounding cell. The label is a child of that cell, so the
        /// search has to go up beyond its own object.
        /// </summary>
        protected override void OnCreated() => Name = ReferenceProperty.FromItem(this, "Name");
    }

    sealed class Pilot
    {
        public string Name = "";
    }

    static readonly Template named = new("WiringTests/named", o => o.Child("label", build: label => label.Add<Label>()));

    [Fact]
    public void Cells_read_and_write_their_items_also_in_tables()
    {
        using var game = new Game();
        var table = new ModelContainer { columns = { new("Name"), new("Rank", FieldType.INT) } };
        table.rows.AddRange([new() { cells = { "Tann", "3" } }, new() { cells = { "Reck", "5" } }]);
        var pilots = new[] { new Pilot { Name = "Tann" }, new Pilot { Name = "Reck" } };
        // The same steps run for both kinds of items: "Name" is a column of the table but a field
        // of a pilot.
        foreach (var items in new object[] { table, pilots })
        {
            var group = new SceneObject("group");
            group.Add<GroupConstructor>(g => { g.collection = new(() => items); g.TemplateCell = named; });
            // No frame has passed yet, so the group must have built its cells while it was being
            // added.
            var names = group.GetAllBelow<Label>().Select(label => label.Name).ToArray();
            Assert.Equal(["Tann", "Reck"], names.Select(name => name.Value));
            // Writes through to the source, as the checks after the loop show for the table and
            // for the array.
            names[1].Value = "Lexi";
            Assert.Equal("Lexi", names[1].Value);
        }

        Assert.Equal("Lexi", table[1, "Name"]);
        Assert.Equal("Lexi", pilots[1].Name);

        var rank = ReferenceProperty.Cell(table, 0, "Rank");
        var all = new ReferenceIterator(new(() => pilots), ReferenceProperty.Constant(FieldType.INT, "1"));
        // The cell stays a text although its column is of type INT.
        Assert.Equal("3", rank.Value);
        Assert.Equal(2, all.Count);
        Assert.Equal(pilots[1], all.indexedValue);
        // An index beyond the end gives null and does not throw.
        Assert.Null(all[2]);
    }

    [Fact]
    public void A_poller_tells_what_changed_since_the_last_look()
    {
        var crew = new List<string> { "Tann" };
        var log = "";
        var poller = new Poller().Add(crew, c => c.Count, null, count => log += $"{count} ")
            .Add(crew, c => c[0], () => log += "first ");
        // Logs nothing, since the list is as it was when it was added.
        poller.Poll();
        crew.Add("Reck");
        poller.Poll();
        crew.Insert(0, "Lexi");
        // The count goes from 2 to 3, but with updateWithPrevious the callback receives the old
        // value, so "2" is logged again. The new first name triggers the other callback.
        poller.Poll(updateWithPrevious: true);
        Assert.Equal("2 2 first ", log);
    }
}
