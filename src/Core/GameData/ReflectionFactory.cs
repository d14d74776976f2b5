namespace Kestrova;

/// <summary>Makes empty records by the name of their class.</summary>
public abstract class ReflectionFactory
{
    public abstract IStaticGameData? create(string classType);
}
