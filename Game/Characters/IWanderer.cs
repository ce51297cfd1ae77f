namespace Game;

/// <summary>Somebody who can be seen beside the place that he has in play.</summary>
public interface IWanderer
{
    /// <summary>Metres a second at which play moves him.</summary>
    float Pace { get; }

    /// <summary>He goes to his wicket or stands there, and does nothing else.</summary>
    bool ExpectsThrow { get; }

    /// <summary>Shows him somewhere else than where play has him.</summary>
    /// <param name="pace">Metres a second of his feet.</param>
    void ShowAt(Vector3 place, float yaw, float pace);

    /// <summary>Goes over into what he does for joy.</summary>
    /// <returns>Seconds that it takes.</returns>
    float Rejoice(string state);

    /// <summary>Goes over into what he does at rest while a throw comes, unless he does it already.</summary>
    void Await(string state);
}
