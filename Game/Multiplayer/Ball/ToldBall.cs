namespace Game;

/// <summary>
/// The decisions of one ball, each with its step. The batting player's machine makes and tells them; the other one plays
/// later, and takes each in the same step. It knows no cricket.
/// </summary>
public sealed class ToldBall
{
    /// <summary>No ball needs so many texts.</summary>
    private const int MostTold = 1000;

    private readonly MultiplayerManager room;
    private readonly List<(int At, RoomText Text)> told = [];

    /// <summary>How often each decision has fallen.</summary>
    private readonly Dictionary<RoomProperty, int> fallen = [];

    public ToldBall(MultiplayerManager room)
    {
        this.room = room;
        room.On(RoomProperty.ball, Hear);
    }

    public int Number { get; private set; }

    /// <summary>Steps since the bowler has set off.</summary>
    public int Moment { get; private set; }

    /// <summary>This machine's player bats.</summary>
    public bool Decides { get; private set; }

    /// <summary>The bowler has set off.</summary>
    public bool IsLive { get; private set; }

    /// <summary>Both machines come to a ball; from now on all that is told of it is kept.</summary>
    public void Expect(int number, bool decides)
    {
        Number = number;
        Decides = decides;
        IsLive = false;
        Moment = 0;
        told.Clear();
        fallen.Clear();
    }

    public void Begin()
    {
        IsLive = true;
        room.DrawAlike($"ball {Number}");
    }

    public void Advance() => Moment += IsLive ? 1 : 0;

    /// <summary>Hears and tells what is due.</summary>
    public void Exchange() => room.Step(Decides && IsLive ? Number : -1, Decides && IsLive ? Moment : -1);

    /// <summary>Whether all is known here that was decided in the ball's first steps.</summary>
    public bool IsKnown(int steps) => room.Link.Known is var (ball, moment) && (ball > Number || (ball == Number && moment >= steps));

    public void Tell(params RoomChange[] what) => room.Tell([RoomProperty.ball.Is(Number), RoomProperty.moment.Is(Moment), .. what]);

    /// <summary>What was told last with a key, up to a step.</summary>
    public RoomText? Last(RoomProperty key, int until = int.MaxValue) => told.FindLast(each => each.At <= until && each.Text.Has(key)).Text;

    /// <summary>A decision that play asks for once.</summary>
    public T Once<T>(RoomForm<T> form, Func<T> own)
    {
        if (!IsLive)
        {
            return own();
        }
        var value = !Decides && Next(form.Key, int.MaxValue) is { } text ? form.Read(text) : own();
        Settle(form, value);
        return value;
    }

    /// <summary>A decision that play asks for in each step until it falls.</summary>
    public T? When<T>(RoomForm<T> form, Func<T?> own)
        where T : struct
    {
        if (!IsLive)
        {
            return own();
        }
        var value = Decides ? own() : Next(form.Key, Moment) is { } text ? form.Read(text) : null;
        if (value is { } fell)
        {
            Settle(form, fell);
        }
        return value;
    }

    public bool When(RoomProperty<bool> row, Func<bool> own) => When<bool>(row, () => own() ? true : null) ?? false;

    private void Hear(RoomText text)
    {
        if (RoomProperty.ball.Of(text) == Number && told.Count < MostTold)
        {
            told.Add((RoomProperty.moment.Of(text), text));
        }
    }

    private RoomText? Next(RoomProperty key, int until) =>
        told.Where(each => each.Text.Has(key)).Skip(fallen.GetValueOrDefault(key)).FirstOrDefault() is { Text: not null } next && next.At <= until
            ? next.Text
            : null;

    /// <summary>After each decision both machines draw alike.</summary>
    private void Settle<T>(RoomForm<T> form, T value)
    {
        var count = fallen[form.Key] = fallen.GetValueOrDefault(form.Key) + 1;
        if (Decides)
        {
            Tell(form.Write(value));
        }
        room.DrawAlike($"ball {Number} {form.Key.Key} {count}");
    }
}
