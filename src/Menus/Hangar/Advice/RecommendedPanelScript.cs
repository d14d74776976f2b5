namespace Kestrova;

/// <summary>What a mission asks of the loadout, line by line.</summary>
public sealed class RecommendedPanelScript : Component
{
    public void OnIntialize(RecommendationData? data)
    {
        Cleardata();
        foreach (var row in data?.m_MissionRequirementList ?? [])
            RecommendedScript.Build(Owner, row);

        Owner.Active = Owner.Children.Count > 0;
    }

    public void Cleardata() => Utility.DestroyTransformChild(Owner);
}
