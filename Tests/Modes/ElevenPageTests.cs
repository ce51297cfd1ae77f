namespace Tests;

/// <summary>The page of the own eleven, worked by mouse and keys.</summary>
public sealed class ElevenPageTests : IDisposable
{
    private readonly MenuWalk menu = new();

    /// <summary>Three of each club are his, five bowlers among every eleven.</summary>
    private readonly BioData[] owned = [.. CONTROLLER.allTeamBiosMen.BioData.Where(player => player.Pid is 2 or 8 or 11)];

    public ElevenPageTests()
    {
        (CONTROLLER.ud_uID, CONTROLLER.LoginBy, CONTROLLER.Coins) = ("somebody", 2, 50_000);
        CONTROLLER.totalUserData.userData.Tarvo.UnlockedPlayers = [.. owned.Select(player => player.Mid)];
    }

    private static List<int> Eleven => CONTROLLER.totalUserData.userData.Tarvo.PlayingXI.P11Mid;

    public void Dispose() => menu.Dispose();

    [Fact]
    public void An_eleven_formed_by_mouse_plays_its_league_and_bats_in_the_order_shown()
    {
        EncryptedPrefs.SetString("U11ShowTutorial", "IstTimeDone");
        menu.Press("Zezodadu11", "Go on");
        foreach (var place in new[] { 4, 1, 2, 3, 5, 6, 7, 8, 9, 10, 11 })
        {
            var (squad, before) = (new OwnEleven(isMen: true), Eleven.ToArray());
            var next = owned.First(player => !before.Contains(player.Mid) && UltimateTeamDataHandler.Problem(squad.Players, player) is null);
            Click("Place", before.Take(place - 1).Count(mid => mid == -1));
            menu.Press($"Club{next.Tid}");
            Click("Draft", owned.Where(player => player.Tid == next.Tid && !before.Contains(player.Mid)).ToList().IndexOf(next));
            Assert.Equal(next.Mid, Eleven[place - 1]);
        }
        menu.Press("To the league", "OK", "Select captain");
        Click("Player", 2);
        menu.Press("Select wicket keeper");
        Click("Player", Eleven.FindIndex(mid => OwnEleven.CanKeep(owned.First(player => player.Mid == mid))));
        var order = Eleven.ToArray();
        Drag("Player", 8, 0);
        (order[0], order[8]) = (order[8], order[0]);
        Assert.Equal(order, Eleven);

        menu.Press("To the league", "Enter the league", "ACCEPT", "Next");
        for (var step = 0; step < 100 && GroundController.instance is null; step++)
        {
            menu.Wait(30);
        }
        Assert.NotNull(GroundController.instance);
        var side = CONTROLLER.PlayingTeamList[0].PlayerList;
        Assert.Equal(order, side.Select(player => player.BatsmanList.mid));
        Assert.Equal(order[2], side.Single(player => player.isCaptain).BatsmanList.mid);
        Assert.Equal((8, 9), (CONTROLLER.myTeamIndex, CONTROLLER.TeamList.Length));
    }

    [Fact]
    public void The_first_visit_leads_round_the_page_and_later_tours_can_be_left()
    {
        menu.Press("Zezodadu11", "Go on");
        menu.Strike("Escape");
        for (var step = 1; step < 10; step++)
        {
            Assert.Equal(["Next"], MenuWalk.Offered());
            menu.Press("Next");
        }
        menu.Press("Got it", "How it works", "Next");
        menu.Strike("Escape");
        Assert.Contains("How it works", MenuWalk.Offered());
        menu.Strike("Escape");
        menu.Press("Go on");
        Assert.Contains("How it works", MenuWalk.Offered());
    }

    /// <summary>Where controls of one name stand, line by line.</summary>
    private static (float X, float Y)[] Find(string name) => [.. InputScript.Offered
        .Where(each => each.Control.Name == name || (each.Control as Button)?.Value == name).Select(each => (each.X, each.Y)).OrderBy(each => MathF.Round(each.Y)).ThenBy(each => each.X)];

    private void Click(string name, int place)
    {
        var (x, y) = Find(name)[place];
        menu.Do(FormattableString.Invariant($"click {x} {y}"), 20);
    }

    private void Drag(string name, int from, int to)
    {
        var ((x, y), (toX, toY)) = (Find(name)[from], Find(name)[to]);
        menu.Do($"press {x} {y}", 2);
        menu.Do($"move {(x + toX) / 2} {(y + toY) / 2}", 2);
        menu.Do($"move {toX} {toY}", 10);
        menu.Do("release");
    }
}
