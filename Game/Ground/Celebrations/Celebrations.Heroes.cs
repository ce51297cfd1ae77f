namespace Game;

/// <summary>A wicket: all come to who took it, from wherever they stand.</summary>
public sealed partial class Celebrations
{
    // Metres.
    private const float FirstRing = .65f; // from him to those who come first
    private const float SecondRing = 1.9f; // to those behind them
    private const float RoomToRun = 1.8f; // nobody comes nearer to another on his way
    private const float RoomInTheRing = .7f;
    private const float WayOfTheFirst = 8; // from where the first of his mates is seen to come running
    private const float WayMoreForTheNext = 2.8f; // than the man before
    private const float BehindTheWicket = .3f; // where its stumps come down
    private const float RoundTheStumps = 2; // nobody runs there
    private const float OutOfSight = 100; // from the middle of the ground: who is put there takes no part

    private const int FirstComers = 4;

    // Until the batsman has ended what he did: after his stroke, and after the wicket.
    private const float SecondsOfFollowThrough = .8f;
    private const float SecondsToSeeItFall = .35f;

    /// <summary>The stands cheer a wicket.</summary>
    private const float SecondsOfCheers = 7;

    /// <summary>Until a keeper who has thrown himself at the ball is on his feet.</summary>
    private const float SecondsToGetUp = 1.1f;

    /// <summary>Where bowler and keeper run for joy, if the wicket is theirs: aside of the batsmen, and up the pitch.</summary>
    private static readonly Vector3 bowlersRun = new(6.5f, 0, 5.5f), keepersRun = new(3.5f, 0, -2.5f);

    /// <summary>
    /// Where the others come to while he is seen, beside the camera's view of him: metres to the right and away, and how far
    /// they still have to run.
    /// </summary>
    private static readonly (float X, float Z, float Runs)[] latecomers =
        [(-2.2f, 1.5f, 3.6f), (2.5f, 1.9f, 4.4f), (-3.4f, 3.2f, 5.6f), (4, 3.9f, 5), (-5.2f, 4.8f, 4), (5.6f, 5.6f, 6), (-7, 6.4f, 7)];

    private static readonly string[] ownJoys =
        ["FielderCelebration_3", "FielderCelebration_5", "FielderCelebration_6", "FielderCelebration_7", "WicketFallCelebration1"];

    /// <summary>With the others round him he has both fists in the air.</summary>
    private static readonly string[] heroesJoys = [.. ownJoys[..^1], TriumphStates.Arms];

    private static readonly string[] keepersJoys = ["KeeperCeleb", "Cheer3", "WicketFallCelebration1"];

    /// <summary>Until when the stands are on their feet for more than the flight of a ball, and the club whose people are not.</summary>
    public (float Until, int Beaten) Cheered { get; private set; }

    public SceneObject? hero { get; private set; }
    public Vector3 heroesPlace { get; private set; }
    private bool isHeroFilmed;

    /// <summary>Who is out.</summary>
    private BatsmanPlay leaves = play.strikerScript;

    /// <summary>What he dances, and who claps; null where he does not.</summary>
    private HeroCrowd.Place[]? dance;

    public float fallenAt { get; private set; }

    private Celebrant[] Celebrants => field ??=
    [
        .. play.Fielders.Skip(1).Select(static fielder => new Celebrant(fielder.Body, fielder.Bystander, fielder.Script, fielder.Slot)),
        new Celebrant(play.wicketKeeperTransform, play.KeeperSeen, play.wicketKeeperAnimation, FieldOfPlay.noOfFielders + 1),
    ];

    /// <summary>The hero is to be seen, after so many seconds.</summary>
    public event Action<float>? HeroIsDue;

    public void ShowHero(float after) => HeroIsDue?.Invoke(after);

    public void CheerWicket() => Cheer(SecondsOfCheers, CONTROLLER.BattingTeamIndex);

    /// <param name="beaten">The club whose people stay in their seats.</param>
    public void Cheer(float seconds, int beaten) => Cheered = (Clock.Now + seconds, beaten);

    public void ForgetHero() => (hero, isHeroFilmed) = (null, false);

    /// <summary>The umpire has given it.</summary>
    /// <param name="man">Whose wicket it is, if nobody celebrates yet.</param>
    /// <param name="isRunnersOut">The non-striker is out, else the striker.</param>
    public void makeFieldersToCelebrateAfterUmpireDecision(SceneObject man, bool isRunnersOut = false)
    {
        if (hero is null)
        {
            CelebrateWith(man, isRunnersOut);
        }
        else if (!Celebrants.First(man => man.Body == hero).IsOn)
        {
            // The catcher has had his moment, and they come to where it has led him.
            heroesPlace = play.SeenPlace(hero);
            Celebrants.First(man => man.Body == hero).Begin(default, 0, heroesJoys);
        }
    }

    public void CelebrateWith(SceneObject man, bool isRunnersOut = false)
    {
        (hero, fallenAt, dance) = (man, Clock.Now, ChooseDance());
        leaves = isRunnersOut ? play.runnerScript : play.strikerScript;
        CheerWicket();
        play.fielder10Action = BowlerAction.Finish;
        play.wicketKeeperTransform.StopTweens();
        var from = play.SeenPlace(man);
        var side = play.Batsmen.Select(batsman => from.X - batsman.Position.X).MinBy(MathF.Abs) < 0 ? -1 : 1;
        var run = man == play.fielder10Transform ? bowlersRun : man == play.wicketKeeperTransform ? keepersRun : default;
        heroesPlace = from + run with { X = run.X * side };
        // Each comes to the side from which he runs, so that no two ways cross.
        foreach (var (place, mate) in Celebrants.Where(mate => mate.Body != man && GroundPlan.FromCentre(mate.Place) < OutOfSight)
            .OrderBy(mate => GroundPlan.Bearing(heroesPlace, mate.Place)).Index())
        {
            var isFirst = place % 2 == 0;
            var beside = GroundPlan.Direction(place * 360f / (Celebrants.Length - 1)) * (isFirst ? FirstRing : SecondRing);
            mate.Begin(beside, DelayOf(mate), isFirst ? [ownJoys[^1]]
                : mate.Body == play.wicketKeeperTransform ? keepersJoys
                : [ownJoys[place % (ownJoys.Length - 1)], ownJoys[^1]]);
        }
        if (run != default)
        {
            var name = play.GameModelScript.LoadCharacterAssetScript.getFielderName(FieldOfPlay.noOfFielders);
            var hisOwn = name.Sum(static letter => letter) % (ownJoys.Length - 1);
            var himself = Celebrants.First(mate => mate.Body == man);
            himself.Begin(default, DelayOf(himself), man == play.wicketKeeperTransform
                ? [.. keepersJoys[..^1], TriumphStates.Arms]
                : [heroesJoys[hisOwn], .. heroesJoys]);
        }

        float DelayOf(Celebrant mate) =>
            mate.Body == play.wicketKeeperTransform && KeeperTake.IsDive(play.wicketKeeperAnimationClip) ? SecondsToGetUp : 0;
    }

    /// <summary>The score decides: with more draws from <see cref="Dice.ForShow"/> other scenes would follow.</summary>
    private HeroCrowd.Place[]? ChooseDance() => play.ballStatus == BallStatus.Bowled
        ? HeroCrowd.Dance(Sides.Striker.battingSkill, new(Sides.BattingClub.currentMatchScores + 1000 * Sides.BattingClub.currentMatchBalls))
        : null;

    public void MoveCelebrants()
    {
        if (hero is null || play.action is not (GroundAction.BeforeContact or GroundAction.AfterContact))
        {
            return;
        }
        SendOff();
        var isRunning = Celebrants.Any(man => man.Body == hero && man.IsOn);
        foreach (var mate in Celebrants.Where(static mate => mate.IsOn))
        {
            var nearest = Celebrants.Where(other => other != mate).Select(static other => other.Place)
                .MinBy(other => GroundPlan.Distance(other, mate.Place));
            var middle = isRunning ? heroesPlace : play.SeenPlace(hero);
            mate.Step(middle + mate.Beside, place => ClearWay(mate, place), hero, play.SeenPlace(hero), nearest);
        }

        Vector3 ClearWay(Celebrant mate, Vector3 place)
        {
            var room = Math.Clamp(GroundPlan.Distance(mate.Place, place) / 2, RoomInTheRing, RoomToRun);
            return AroundTheStumps(mate.Place, play.AroundOthers(mate.Body, place, room));
        }
    }

    /// <summary>A keeper who stood up to them does not run over what is left of the wicket.</summary>
    private Vector3 AroundTheStumps(Vector3 from, Vector3 to) => play.ballStatus == BallStatus.Bowled
        ? Bystander.Around(from, play.stump1Spot.Position + Vector3.UnitZ * BehindTheWicket, to, RoundTheStumps) : to;

    /// <summary>The batsman looks back at his stumps or after the ball, lets his head sink and leaves them to their joy.</summary>
    private void SendOff()
    {
        if (Clock.Now < Math.Max(play.ballHitWithBatTime + SecondsOfFollowThrough, fallenAt + SecondsToSeeItFall))
        {
            return;
        }
        batting.StopPostAnim();
        var from = leaves.Owner.Position;
        var way = new Vector3(from.X < heroesPlace.X ? -10 : 10, 0, -4);
        leaves.TakeLeave(play.ballStatus == BallStatus.Bowled ? "BowledDisappointed" : "Caught", from + way);
    }

    /// <summary>The picture comes close to him, and nobody has seen how far the first of them had to run.</summary>
    public void BringFirstComers()
    {
        if (hero is null || isHeroFilmed || play.ballStatus == BallStatus.Bowled)
        {
            return;
        }
        isHeroFilmed = true;
        var middle = play.SeenPlace(hero);
        var aside = GroundPlan.Direction(GroundPlan.Bearing(play.mainCamera.Owner.Position, middle) + 90);
        var comers = Celebrants.Where(mate => mate.IsOn && mate.Body != hero)
            .OrderBy(mate => GroundPlan.Distance(mate.Place, middle)).Take(FirstComers).ToArray();
        foreach (var (number, mate) in comers.Index())
        {
            var away = WayOfTheFirst + number * WayMoreForTheNext;
            var place = middle + aside * (number % 2 == 0 ? away : -away) - GroundPlan.Direction(GroundPlan.Bearing(default, middle)) * number;
            if (GroundPlan.Distance(mate.Place, middle) > away)
            {
                mate.ComeFrom(place, middle);
            }
        }
        // Each stands on the side from which he is now seen to come, or he would run through the man himself.
        var seated = new List<Celebrant>();
        foreach (var mate in comers)
        {
            var nearest = Celebrants.Where(other => other.IsOn && other.Body != hero && other.Beside.Length() < RoomToRun && !seated.Contains(other))
                .MinBy(other => GroundPlan.Distance(mate.Place, middle + other.Beside));
            mate.ChangePlaces(nearest ?? mate);
            seated.Add(mate);
        }
    }

    /// <summary>The picture cuts to him as the first of his mates get there; more of them come up.</summary>
    /// <param name="way">From him to the camera.</param>
    public void GatherRoundHim(Vector3 way)
    {
        (isHeroFilmed, heroesPlace) = (true, play.SeenPlace(hero!));
        if (play.Ball.Hand?.Parent?.Parent == hero)
        {
            // The right hand is for his mates.
            play.Ball.Hold(hero == play.wicketKeeperTransform
                ? play.KeeperLeftHand
                : play.FielderBallLeftReleasePointGOTransform[Array.IndexOf(play.fielderTransform, hero)]);
        }
        var yaw = HeroCrowd.SeenFrom - GroundPlan.Bearing(default, way);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * FieldOfPlay.DEG2RAD);
        var mates = Celebrants.Where(static mate => mate.IsOn).ToList();
        HandCues.Join([.. (dance ?? HeroCrowd.Draw()).Select((place, number) => Next(place.X, place.Z, isHero: number == 0)
            .StandAt(There(place.X, place.Z), yaw + place.Yaw, place.Does, place.Haste))]);
        foreach (var (x, z, runs) in latecomers.Take(mates.Count))
        {
            var (mate, place) = (Next(x, z, isHero: false), There(x, z));
            mate.GoTo(place - heroesPlace);
            mate.ComeFrom(place + GroundPlan.Level(place - heroesPlace) * runs, heroesPlace);
        }

        Vector3 There(float x, float z) => heroesPlace + Vector3.Transform(new Vector3(x, 0, z), turn);

        Celebrant Next(float x, float z, bool isHero)
        {
            var mate = mates.MinBy(mate => mate.Body == hero ? isHero ? -1 : float.MaxValue : GroundPlan.Distance(mate.Place, There(x, z)))!;
            mates.Remove(mate);
            return mate;
        }
    }
}
