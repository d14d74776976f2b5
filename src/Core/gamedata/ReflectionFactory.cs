namespace Kestrova;

/// Makes empty records by the name of their class.
public abstract class ReflectionFactory
{
    public abstract IStaticGameData? create(string classType);
}
