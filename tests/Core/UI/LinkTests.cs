/*
 * Checks the components that link values to each other, to panels and to stored documents.
 * ReferenceProperty wraps a getter and often a setter, so the tests can use local variables as the
 * linked values. They change a variable, let frames pass and look at what the component did on the
 * other side.
 */
namespace Kestrova.Tests;

public class LinkTests
{
    [Fact]
    public void A_switch_shows_its_panel_and_follows_the_value_that_it_is_coupled_with()
    {
        using var game = new Game();
        var setting = true;
        var shown = false;
        var panel = new SceneObject("panel");
        var o = new SceneObject("o");
        var settingProperty = new ReferenceProperty(() => setting, value => setting = (bool)value!);
        var shownProperty = new ReferenceProperty(() => shown, value => shown = (bool)value!);
        // The two values differ at first, and the first property wins: shown becomes true. After
        // that a change on either side is copied to the other, so setting shown to false also
        // clears setting.
        o.Add<ComponentCoupler>(c => c.records.Add(new(settingProperty, shownProperty, LoopEvent.EachFrame)));
        o.Add<ComponentActivator>(a => a.records.Add(new(panel, property: new(() => shown), value: new(() => "true"))));
        game.Run(0.1f);
        Assert.True(setting);
        Assert.True(shown);
        Assert.True(panel.Active);
        shown = false;
        game.Run(0.1f);
        Assert.False(setting);
        Assert.False(shown);
        Assert.False(panel.Active);
        panel.Active = true;
        game.Run(0.1f);
        Assert.True(panel.Active);   // 'shown' hasn't changed, so the panel stays as it was set
    }

    [Fact]
    public void Members_are_stored_and_read_again()
    {
        using var game = new Game();
        var xmlFiles = new iDocument();
        xmlFiles.SetObject("first", "a", typeof(string));
        xmlFiles.SetObject("second", "b", typeof(string));
        var path = "a";
        var member = "";
        var o = new SceneObject("o");
        var pathProperty = new ReferenceProperty(() => path);
        var memberProperty = new ReferenceProperty(() => member, value => member = (string)value!);
        // The first value is already read while the component is being added, before a frame has
        // passed. A new path makes it read again, and a changed member is written to the path that
        // holds at that time, here "b".
        o.Add<ComponentConstructor>(storedMembers => storedMembers.records.Add(new(xmlFiles, typeof(string), pathProperty, memberProperty,
            LoopEvent.Enabled | LoopEvent.AfterFrame | LoopEvent.Disabled)));
        Assert.Equal("first", member);
        path = "b";
        game.Step();
        Assert.Equal("second", member);
        member = "changed";
        game.Step();
        o.Active = false;
        Assert.Equal("changed", xmlFiles.GetObject("b", typeof(string)));
    }
}
