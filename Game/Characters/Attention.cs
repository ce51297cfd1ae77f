namespace Game;

/// <summary>
/// People who talk look at each other: all at him who speaks, and he at one after the other, as long as they do what they began
/// to do. Who poses looks into the lens.
/// </summary>
public sealed class Attention(Motion motion) : Component
{
    /// <summary>Seconds for one of them, and the shares of it in which he who speaks and who listens look past him: nobody stares.</summary>
    private const float Patience = 2.6f, Speaking = .4f, Listening = .2f, Posing = .4f;

    private static readonly Vector3 face = new(0, 1.65f, 0);

    private (SceneObject Body, Vector3 Eyes)[] others = [];
    private float wandering;
    private string state = "";

    /// <param name="people">The first of them speaks.</param>
    public static void Join(params Motion[] people)
    {
        foreach (var one in people)
        {
            var isSpeaker = one == people[0];
            Begin(one, isSpeaker ? Speaking : Listening, [.. (isSpeaker ? people[1..] : people[..1]).Select(static other => (other.Owner, face))]);
        }
    }

    /// <summary>Two who shake hands keep their eyes on each other.</summary>
    public static void Greet(Motion one, Motion other)
    {
        Begin(one, 0, (other.Owner, face));
        Begin(other, 0, (one.Owner, face));
    }

    public static void Give(SceneObject lens, params Motion[] people)
    {
        foreach (var one in people)
        {
            Begin(one, Posing, (lens, default));
        }
    }

    private static void Begin(Motion one, float wandering, params (SceneObject, Vector3)[] others)
    {
        var attention = one.Owner.Get<Attention>() ?? one.Owner.Add(new Attention(one));
        (attention.state, attention.others, attention.wandering) = (one.State, others, wandering);
    }

    protected override void LateStep()
    {
        if (state.Length == 0 || motion.Player is not FigurePlayer figure)
        {
            return;
        }
        if (motion.State != state)
        {
            (state, figure.Faces) = ("", null);
            figure.Watch(default, 0);
            return;
        }
        var turn = (Clock.Now + figure.Manner.Phase) / Patience;
        var looks = turn % 1 > wandering;
        var (body, eyes) = others[(int)turn % others.Length];
        figure.Faces = looks ? Owner.ToLocal(body.Position + eyes) : null;
        figure.Watch(default, looks ? 1 : 0);
    }
}
