using System.Numerics;

namespace Engine;

/// <summary>How a cloud of particles looks and moves. Colours are red, green, blue and opacity.</summary>
public sealed record ParticleLook
{
    /// <summary>How many appear at once when it begins.</summary>
    public int Burst { get; init; }

    /// <summary>How many more appear in a second.</summary>
    public float Rate { get; init; }

    /// <summary>Seconds in which more appear.</summary>
    public float Duration { get; init; } = 1;

    public bool Loops { get; init; }

    /// <summary>Seconds that each lives, and its share by which some live shorter.</summary>
    public float Life { get; init; } = 1;

    /// <summary>Metres per second, away from the object's middle.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>Degrees round the object's +y into which they fly; 180 for all directions.</summary>
    public float Spread { get; init; } = 180;

    /// <summary>Metres per second by which they fall faster each second.</summary>
    public float Gravity { get; init; } = 9.81f;

    /// <summary>Metres across, at first and at the end.</summary>
    public float Size { get; init; } = .1f;

    public float EndSize { get; init; }

    public Vector4 Colour { get; init; } = Vector4.One;

    public Vector4 EndColour { get; init; }

    /// <summary>They add light to what is behind them instead of covering it.</summary>
    public bool Glows { get; init; }

    /// <summary>Without one they are round and soft.</summary>
    public Texture? Texture { get; init; }
}

/// <summary>Lets particles fly from its object, anew each time that it is shown.</summary>
public sealed class Particles(ParticleLook look) : Visual(Last)
{
    private readonly Sparks sparks = new();
    private readonly List<Particle> flying = [];
    private float running;
    private float due;

    /// <summary>True while any fly or more will come.</summary>
    public bool Playing => flying.Count > 0 || look.Loops || running < look.Duration;

    protected override void Shown()
    {
        flying.Clear();
        (running, due) = (0, look.Burst);
    }

    protected override void Step()
    {
        var seconds = Clock.Delta;
        for (var i = flying.Count - 1; i >= 0; i--)
        {
            var particle = flying[i];
            particle.Speed.Y -= look.Gravity * seconds;
            particle.Place += particle.Speed * seconds;
            particle.Age += seconds / particle.Life;
            flying[i] = particle;
            if (particle.Age >= 1)
            {
                flying.RemoveAt(i);
            }
        }
        due += look.Loops || running < look.Duration ? look.Rate * seconds : 0;
        running += seconds;
        for (; due >= 1; due--)
        {
            flying.Add(Release());
        }
    }

    internal override bool Prepare(Painter painter) => flying.Count > 0;

    internal override void Draw(Painter painter)
    {
        sparks.Clear();
        foreach (var particle in flying)
        {
            var half = float.Lerp(look.Size, look.EndSize, particle.Age) / 2;
            sparks.AddFacing(painter.Lens, particle.Place, half, Vector4.Lerp(look.Colour, look.EndColour, particle.Age), look.Glows);
        }
        sparks.Draw(painter, look.Texture, soft: look.Texture is null);
    }

    private Particle Release()
    {
        // Even over the part of a ball that the spread cuts out.
        var up = Dice.ForShow.Real(MathF.Cos(look.Spread * MathF.PI / 180), 1);
        var (sin, cos) = MathF.SinCos(Dice.ForShow.Real(0, MathF.Tau));
        var level = MathF.Sqrt(1 - up * up);
        var way = Vector3.TransformNormal(new Vector3(level * sin, up, level * cos), Owner.Placing);
        return new Particle
        {
            Place = Owner.Position,
            Speed = way * look.Speed * Dice.ForShow.Real(.6f, 1),
            Life = look.Life * Dice.ForShow.Real(.6f, 1),
        };
    }

    private struct Particle
    {
        public Vector3 Place;
        public Vector3 Speed;
        public float Life;
        public float Age;
    }
}
