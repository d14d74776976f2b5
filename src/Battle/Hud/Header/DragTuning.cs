/*
 * Adds a button that shows or hides a panel of two sliders, which starts hidden. Each slider
 * passes its value to a setter that stores it in PersistentDataManager, and only then announces
 * the change, so listeners find the new value in place.
 */
namespace Kestrova;

/// <summary>Sliders for developers: how fast and how directly the aim follows a drag.</summary>
static class DragTuning
{
    public static void Build(SceneObject o)
    {
        var panel = o.Panel().Left(40).Top(320).Width(452).Hidden();
        o.Button("Drag").Left(40).Top(248).Clicked += () => panel.Active = !panel.Active;
        AddSlider(panel, "Speed", 0, PersistentDataManager.MaxDragSpeed, PersistentDataManager.MaxDragSpeed,
            value => PersistentDataManager.CurrentDragSpeed = (int)value);
        AddSlider(panel, "Directness", 1, PersistentDataManager.MaxDragRegistanceSpeed,
            PersistentDataManager.CurrentDragRegistanceSpeed,
            value => PersistentDataManager.CurrentDragRegistanceSpeed = value);
    }

    static void AddSlider(SceneObject panel, string name, float min, float max, float value, Action<float> set)
    {
        var row = panel.Row(16);
        row.Text(name).Width(120);
        var slider = row.Slider(name, value, min, max).Grow();
        var shown = row.Text("", Font.Emphasis).Width(64);
        slider.Changed = Apply;
        // Runs once while the panel is built, so the starting value is stored, shown and announced
        // before anybody moves the slider.
        Apply(slider.Value);

        void Apply(float newValue)
        {
            set(newValue);
            shown.Value = $"{newValue:0.#}";
            MessageManagerScript.DragValueChnage();
        }
    }
}
