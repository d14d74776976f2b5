namespace Kestrova.Tests;

public class WiringTests
{
    sealed class Cell : Component
    {
        public string Text = "";

        protected override void OnCreated() => Text = $"{Owner.Parent!.Get<GroupConstructor>()!.ItemOf(Owner)}";
    }

    static readonly Template cell = new("WiringTests/cell", o => o.Add<Cell>()), line = new("WiringTests/line", _ => { }),
        red = new("WiringTests/red", _ => { }), blue = new("WiringTests/blue", _ => { }),
        common = new("WiringTests/common", _ => { });

    static string Below(SceneObject o) => string.Join(" ", o.Children.Select(c => c.Get<Cell>()?.Text ?? c.Name));

    [Fact]
    public void A_group_has_a_cell_for_each_item_and_follows_its_list()
    {
        using var game = new Game();
        var list = new[] { "a", "b", "c" };
        var group = new SceneObject("group");
        group.Add<GroupConstructor>(g =>
            (g.collection, g.TemplateCell, g.TemplateSeperator) = (new(() => list), cell, line));
        game.Step();
        Assert.Equal("a line b line c", Below(group));
        list = ["d"];
        game.Step();
        Assert.Equal("d", Below(group));
    }

    [Fact]
    public void A_value_chooses_its_panel_and_one_without_a_panel_leaves_it()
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
        foreach (var (next, shown) in new[] { ("red", "red"), ("blue", "common blue"), ("green", "common blue"), ("red", "red") })
        {
            value = next;
            game.Step();
            Assert.Equal(shown, Below(group));
        }
    }

    [Fact]
    public void A_trigger_fires_at_its_moments_and_when_what_it_depends_on_changes()
    {
        using var game = new Game();
        var (value, log) = (1, "");
        new SceneObject("o").Add<ComponentTrigger>(t =>
        {
            t.autoTrigger = true;
            t.records.Add(new(() => log += "on ", LoopEvent.Enabled));
            t.records.Add(new(() => log += "never ", LoopEvent.EachFrame));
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
        var (folder, part) = ($"{game.Folders.Player}/parts", $"{game.Folders.Player}/parts/name.xml");
        bool IsStored(string name)
        {
            files.instance.SetObject(new LanguageStyle { Name = name }, "whole.xml", typeof(LanguageStyle));
            new SceneObject("o").Add<ComponentSpliter>(s =>
            {
                (s.objectType, s.protocol, s.dataPath) = (typeof(LanguageStyle).FullName!, files, "whole.xml");
                s.records.Add(new("Name", files, "parts/name.xml"));
                s.records.Add(new("Unknown", files, "parts/unknown.xml"));
            });
            game.Step();
            return Util.ReadFile(part)?.Contains(name) == true && Util.DeleteFile(part);
        }

        Util.WriteFile(folder, "where the folder should be", append: false);
        Assert.False(IsStored("Velgian"));
        File.Delete(folder);
        Assert.Equal([true, false, true], new[] { "Velgian", "Velgian", "Lomnan" }.Select(IsStored));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Data_cannot_have_a_class_of_another_kind_made()
    {
        Assert.False(new SyncProtocol().isValid);
        Assert.Throws<InvalidCastException>(() => new SyncProtocol(typeof(TimeManager).FullName!).instance);
    }
}
