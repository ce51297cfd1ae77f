namespace Game;

/// <summary>
/// What the two players of a room have told each other of their next match. It hears for as long as the room is open: one
/// may come back from a match earlier than the other.
/// </summary>
public sealed class Meeting
{
    private readonly MultiplayerManager room;

    public Meeting(MultiplayerManager room)
    {
        this.room = room;
        room.On(RoomProperty.userName, HearName);
        room.On(RoomProperty.club, HearClub);
        room.On(RoomProperty.begins, HearBeginning);
    }

    /// <summary>What is played; a joiner knows it once the host is there.</summary>
    public MatchPlan? Plan { get; private set; }

    /// <summary>The other player is on the pages of the room too.</summary>
    public bool IsOpponentHere { get; private set; }

    /// <summary>The club of who has joined; null until he has chosen.</summary>
    public int? GuestClub { get; private set; }

    /// <summary>The one that he took for the match before.</summary>
    public int? LastClub { get; private set; }

    /// <summary>The host has begun the match, and this machine has not gone there yet.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>This machine's player has come, to wait or to choose. The host brings the plan.</summary>
    public void Come(MatchPlan? plan)
    {
        (Plan, GuestClub) = (plan ?? Plan, null);
        room.Tell([RoomProperty.userName.Is(room.UserName), .. room.IsHost ? MatchPlan.Form.Write(Plan!) : []]);
    }

    /// <summary>Who has joined takes a club. False where it can't be his.</summary>
    public bool Choose(int club)
    {
        if (room.IsHost || GuestClub is not null || !Fits(club))
        {
            return false;
        }
        GuestClub = club;
        room.Tell(RoomProperty.club.Is(club));
        return true;
    }

    /// <summary>The host begins the match on both machines. False as long as he can't.</summary>
    public bool Begin()
    {
        if (!room.IsHost || HasBegun || GuestClub is null)
        {
            return false;
        }
        room.Tell(RoomProperty.begins.Is(true));
        (HasBegun, IsOpponentHere) = (true, false);
        return true;
    }

    /// <summary>Goes to the match. What was heard since its beginning is about the one after.</summary>
    public void Enter()
    {
        var (host, guest) = (Plan!.Club, GuestClub!.Value);
        (HasBegun, LastClub) = (false, guest);
        Plan.Enter(room.IsHost ? host : guest, room.IsHost ? guest : host);
    }

    /// <summary>The other player comes. What the host has brought stands until the match is over.</summary>
    private void HearName(RoomText text)
    {
        if (IsOpponentHere)
        {
            return;
        }
        room.OpponentName = PlayerName.Of(RoomProperty.userName.Of(text));
        IsOpponentHere = true;
        if (!room.IsHost)
        {
            Plan = MatchPlan.Form.Read(text);
        }
    }

    private void HearClub(RoomText text)
    {
        var club = RoomProperty.club.Of(text);
        if (room.IsHost && IsOpponentHere && GuestClub is null && Fits(club))
        {
            GuestClub = club;
        }
    }

    private void HearBeginning(RoomText text)
    {
        if (!room.IsHost && IsOpponentHere && GuestClub is not null)
        {
            (HasBegun, IsOpponentHere) = (true, false);
        }
    }

    /// <summary>Nobody can take the host's club.</summary>
    private bool Fits(int club) => IsOpponentHere && Plan is { } plan && club != plan.Club;
}
