using System.Collections;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Shows copies of templates in its object: a cell for each item of a list, or the panel that a value names.</summary>
public sealed partial class GroupConstructor : Component
{
    /// <summary>A list, or a value whose text is the tag of a panel. Without it each panel looks at a value of its own.</summary>
    public ReferenceProperty? collection;
    public Template? TemplateCell;
    public Template? TemplateSeperator;

    readonly List<SceneObject> collectionItems = [];
    readonly List<SceneObject> collectionSeperators = [];

    protected override void OnEnabled()
    {
        if (collection?.Value is null)
            CreateControlGroup();
        else
            CreateGroup(collection.Value);
    }

    protected override void OnAfterFrame()
    {
        if (collection?.hasUpdated == true)
            CreateGroup(collection.Value!);
        else if (collection?.Value is null)
            CreateControlGroup();   // changes only panels whose own value has changed
    }

    void CreateGroup(object value)
    {
        if (value is IEnumerable items and not string)
            CreateCollectionGroup(items);
        else
            CreateTemplateGroup(value.ToString());
    }

    void CreateCollectionGroup(IEnumerable items)
    {
        ClearGroup();
        foreach (var _ in items)
        {
            if (collectionItems.Count > 0 && TemplateSeperator != null)
                collectionSeperators.Add(TemplateSeperator.New(parent: Owner));

            TemplateCell!.New(parent: Owner, configure: collectionItems.Add);   // parts may ask for their item at once
        }
    }

    void ClearGroup()
    {
        foreach (var item in collectionSeperators.Concat(collectionItems))
            item.DestroyNow();

        collectionSeperators.Clear();
        collectionItems.Clear();
    }

    /// <summary>The item that a cell, or a part of one, stands for.</summary>
    public object? ItemOf(SceneObject part)
    {
        for (var o = part; o != null; o = o.Parent)
        {
            var index = collectionItems.IndexOf(o);
            if (index >= 0)
                return (collection?.Value as IEnumerable)?.Cast<object?>().ElementAtOrDefault(index);
        }

        return null;
    }
}
