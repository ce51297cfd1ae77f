namespace Tests;

/// <summary>A game of nothing but sounds, and somebody who listens.</summary>
internal sealed class Hearing : IDisposable
{
    private readonly Host host;
    private readonly Recorder recorder = new();
    private readonly List<(float Time, string Sound)> heard = [];

    /// <param name="scene">The scene's name: menu and ground sound differently.</param>
    public Hearing(string scene = "Ground")
    {
        recorder.Began += sound => heard.Add((Clock.Real, sound["Sounds/".Length..]));
        host = new Host("", seed: 1, window: false, ("Start", Make), ("MainMenu", Make), ("Ground", Make), ("MP_Ground", Make));
        Sound = new SceneObject("Sound").Add(new SoundController());
        Enter(scene);
        BeginMatch();
    }

    public SoundController Sound { get; }

    /// <summary>What began since the last look, with its time.</summary>
    public (float Time, string Sound)[] News
    {
        get
        {
            var news = heard.ToArray();
            heard.Clear();
            return news;
        }
    }

    /// <summary>A match whose spectators have not come yet.</summary>
    public void BeginMatch()
    {
        Sound.InitiateGroundAudio();
        Sound.StopCrowdAmbience();
        heard.Clear();
    }

    public void Enter(string scene)
    {
        Scene.Load(scene);
        Listen(Clock.Step);
    }

    /// <summary>Lets time pass, and tells how loud its loudest moment was.</summary>
    public float Listen(float seconds)
    {
        var loudest = 0f;
        for (var step = 0; step < seconds / Clock.Step; step++)
        {
            host.RunSteps(1);
            loudest = MathF.Max(loudest, recorder.TakeStep());
        }
        return loudest;
    }

    public void Dispose()
    {
        host.Dispose();
        recorder.Dispose();
    }

    private static Quiet Make() => new();

    private sealed class Quiet : Scene
    {
        public override void Build()
        {
        }
    }
}
