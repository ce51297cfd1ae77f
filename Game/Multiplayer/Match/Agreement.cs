namespace Game;

/// <summary>
/// Brings both machines to the same question, and gives both the same answer. Nobody can answer before both are there, the
/// first answer counts, and a click that comes late or belongs elsewhere finds nothing to do.
/// </summary>
public sealed class Agreement(MultiplayerManager room)
{
    /// <summary>Questions of a match have numbers of their own, so that nothing of an earlier match is taken for its.</summary>
    private const int MostOfAMatch = 10_000;

    /// <summary>Nobody points at so much while the other machine is on its way.</summary>
    private const int MostHeard = 500;

    /// <summary>
    /// What the other machine has told, in its order: after a stall, its arrival, its answer and its next question come
    /// together.
    /// </summary>
    private readonly Queue<RoomText> heard = new();

    private Question? asked;
    private int there;

    /// <summary>The question that this machine has come to.</summary>
    public int Number { get; private set; }

    /// <summary>Both are there, and nobody has answered yet.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>What this machine's player is asked; nothing while he is not.</summary>
    public RoomProperty? Topic => IsOpen && asked!.IsMine ? asked.Topic : null;

    /// <summary>This machine waits for the other one, to come or to answer.</summary>
    public bool IsWaiting => asked is not null && Topic is null;

    /// <summary>The other machine has already come to a later question.</summary>
    public bool IsBehind => there > Number;

    /// <summary>The two do not play the same match any more.</summary>
    public bool IsApart { get; private set; }

    private int FirstOfNextMatch => Number + MostOfAMatch - Number % MostOfAMatch + 1;

    /// <summary>A new match, on both machines.</summary>
    public void Begin()
    {
        Number = FirstOfNextMatch - 1;
        IsApart = false;
        Close();
        DrawAlike();
    }

    /// <summary>Whether a question of that number belongs to the match that is played now.</summary>
    public bool IsOfThisMatch(int number) => number / MostOfAMatch == Number / MostOfAMatch;

    public void Ask(Question question)
    {
        (asked, IsOpen) = (question, false);
        Number++;
        Tell(RoomProperty.asked.Is(Words(question)));
    }

    /// <summary>The player has decided; false where nobody asks him that.</summary>
    public bool Answer(params RoomChange[] answer)
    {
        var text = new RoomText(answer);
        if (Topic != text.First || !asked!.Fits(text))
        {
            return false;
        }
        Tell(answer);
        Take(text);
        return true;
    }

    /// <summary>Lets the other player see what this one has picked so far.</summary>
    public void Show(int pick)
    {
        if (Topic is not null)
        {
            Tell(RoomProperty.picked.Is(pick));
        }
    }

    /// <summary>From now on both machines draw alike; another time for each question.</summary>
    public void DrawAlike() => room.DrawAlike($"question {Number}");

    /// <summary>Nobody is asked any more.</summary>
    public void Close() => (asked, IsOpen) = (null, false);

    public void Hear(RoomText text)
    {
        var number = RoomProperty.question.Of(text);
        if (heard.Count < MostHeard && (number == Number || number == Number + 1 || number == FirstOfNextMatch))
        {
            there = Math.Max(there, number);
            heard.Enqueue(text);
            Step();
        }
    }

    /// <summary>Goes on as soon as both can. The match calls it once in each step.</summary>
    public void Step()
    {
        while (!IsApart && asked is { } question && heard.TryPeek(out var text) && RoomProperty.question.Of(text) is var number && number <= Number)
        {
            heard.Dequeue();
            if (number == Number)
            {
                Take(question, text);
            }
        }
        // The other player has gone on with an answer that cannot be.
        IsApart |= IsOpen && IsBehind;
    }

    /// <summary>What nobody can say now changes nothing.</summary>
    private void Take(Question question, RoomText text)
    {
        if (text.Has(RoomProperty.asked))
        {
            if (IsOpen)
            {
                return;
            }
            IsApart = RoomProperty.asked.Of(text) != Words(question);
            if (!IsApart)
            {
                IsOpen = true;
                question.Open();
            }
        }
        else if (IsOpen && !question.IsMine)
        {
            if (text.Has(RoomProperty.picked))
            {
                question.Look(RoomProperty.picked.Of(text));
            }
            else if (text.Has(question.Topic) && question.Fits(text))
            {
                Take(text);
            }
        }
    }

    private void Take(RoomText answer)
    {
        var question = asked!;
        Close();
        DrawAlike();
        question.Take(answer);
    }

    private void Tell(params RoomChange[] what) => room.Tell([RoomProperty.question.Is(Number), .. what]);

    private static string Words(Question question) => $"{question.Topic.Key} {question.Standing}";
}
