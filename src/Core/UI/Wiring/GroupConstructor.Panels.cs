namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public sealed partial class GroupConstructor
{
    /// <summary>Templates that are shown together.</summary>
    public sealed class Record
    {
        readonly List<SceneObject> panelObjects = [];

        /// <summary>The value that shows these panels, in any letter case.</summary>
        public string tag = "";

        /// <summary>The value that decides whether these panels are shown: they are when its text is the <see cref="tag"/>.</summary>
        public ReferenceProperty? control;
        public Template[] panels = [];

        /// <summary>Also shows the common panel.</summary>
        public bool requiresCommon;

        /// <summary>Puts the panels at the scene's top, not under the constructor.</summary>
        public bool toWorld;

        public bool inHierachy { get; private set; }

        internal bool IsNamed(string? value) => tag.Equals(value, StringComparison.OrdinalIgnoreCase);

        public void InstantiateTo(SceneObject parent)
        {
            if (inHierachy)
                return;

            inHierachy = true;
            foreach (var template in panels)
                panelObjects.Add(template.New(parent: toWorld ? null : parent));
        }

        public void Clear()
        {
            inHierachy = false;
            panelObjects.ForEach(o => o.Destroy());
            panelObjects.Clear();
        }
    }

    public Record m_commonPanel = new();
    public Record[] m_panels = [];

    /// <summary>A value that names no panel leaves the current one in place.</summary>
    void CreateTemplateGroup(string? value)
    {
        if (Array.Find(m_panels, panel => panel.IsNamed(value)) is not { inHierachy: false } chosen)
            return;

        foreach (var panel in m_panels)
            panel.Clear();

        Show(chosen);
    }

    /// <summary>Shows or removes each panel whose own value has changed.</summary>
    void CreateControlGroup()
    {
        foreach (var panel in m_panels.Where(panel => panel.control?.hasUpdated == true))
            if (panel.IsNamed(panel.control!.Value?.ToString()))
                Show(panel);
            else
                panel.Clear();

        if (!m_panels.Any(panel => panel is { inHierachy: true, requiresCommon: true }))
            m_commonPanel.Clear();
    }

    void Show(Record panel)
    {
        if (panel.requiresCommon)
            m_commonPanel.InstantiateTo(Owner);
        else
            m_commonPanel.Clear();

        panel.InstantiateTo(Owner);
    }
}
