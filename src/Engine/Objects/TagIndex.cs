namespace Engine;

/// <summary>The objects in play by their tags, in the order in which they came.</summary>
sealed class TagIndex
{
    readonly Dictionary<string, List<SceneObject>> all = [];

    public List<SceneObject>? this[string tag] => all.GetValueOrDefault(tag);

    public void Add(SceneObject o)
    {
        if (o.Tag == SceneObject.Untagged)
            return;

        if (!all.TryGetValue(o.Tag, out var list))
        {
            list = [];
            all[o.Tag] = list;
        }

        list.Add(o);
    }

    public void Remove(SceneObject o)
    {
        if (o.Tag != SceneObject.Untagged)
            all[o.Tag].Remove(o);
    }
}
