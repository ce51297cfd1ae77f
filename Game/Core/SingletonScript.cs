namespace Game;

/// <summary>A component that lives once and outlasts its scene. A second one, made by the next scene, goes at once.</summary>
public abstract class SingletonScript<T> : Component
    where T : SingletonScript<T>
{
#pragma warning disable CA1000 // It is asked for by the name of the deriving class.
    public static T? instance { get; private set; }
#pragma warning restore CA1000

    /// <summary>The first of its kind has been made.</summary>
    protected virtual void Arrived()
    {
    }

    protected override void Ready()
    {
        if (instance is not null)
        {
            Owner.Remove();
            return;
        }
        instance = (T)this;
        Owner.Keep();
        Arrived();
    }

    protected override void Removed()
    {
        if (instance == this)
        {
            instance = null;
        }
    }
}
