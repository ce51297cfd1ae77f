namespace Game;

/// <summary>Play as pictures need it that leave the ball for people.</summary>
public interface ICutawayPlay : IFilmedPlay
{
    /// <summary>Of the side in the field.</summary>
    Fielder Captain { get; }

    /// <summary>Who took a wicket.</summary>
    SceneObject? Hero { get; }

    /// <summary>Where his mates come to him.</summary>
    Vector3 HeroesPlace { get; }

    /// <summary>Goes on with something step by step.</summary>
    Routine Run(IEnumerator<Wait> routine);

    // What play hears of the picture.

    /// <summary>The ball is not seen any more.</summary>
    void OnLookAway(bool isWicket);

    void OnLookBack();

    /// <summary>His mates stand round him, as nobody sees them get there.</summary>
    /// <param name="way">From him to the camera.</param>
    void OnHeroShown(Vector3 way);
}
