namespace Kestrova;

/// <summary>Nothing in the game uses this. Checks a scene, for tools that write layouts.</summary>
public sealed partial class MissionManagerLoadScript
{
    /// <summary>True if the scene can be played; else <paramref name="errorMsg"/> has a line for each fault.</summary>
    public bool ValidateMission(out string errorMsg)
    {
        errorMsg = "No MissionManagerScript?!";
        if (Get<MissionManagerScript>() is not { } manager)
            return false;

        var faults = new List<string>();
        Require(manager.m_WinRules.Length > 0, "No Win Rules set!");
        Require(manager.mainCamera != null, "No Main Camera set!");
        Require(manager.rudidAnchor != null, "No Zuvez Anchor set!");
        Require(manager.rudidCameraAnchor != null, "No Zuvez Camera Anchor set!");

        var destinations = new[] { manager.setupCivilian, manager.setupAlly, manager.setupEnemy }
            .SelectMany(group => group.objDest?.Children ?? []);
        faults.AddRange(FindDuplicates(destinations).Select(destination => "Duplicate Destination: " + destination.Name));
        faults.AddRange(FindDuplicates(Scene.GetAll<PathNodeScript>().Select(node => node.Owner.Name)).Select(name => "Duplicate Path Node: " + name));
        errorMsg = string.Join('\n', faults);
        return faults.Count == 0;

        void Require(bool isThere, string fault)
        {
            if (!isThere)
                faults.Add(fault);
        }
    }

    /// <summary>All but the first of those that are equal.</summary>
    static IEnumerable<T> FindDuplicates<T>(IEnumerable<T> all) => all.GroupBy(item => item).SelectMany(equal => equal.Skip(1));
}
