using Game;
using People;

namespace Tools.Photos;

/// <summary>Somebody in the middle of a motion.</summary>
/// <param name="Player">His place in the squad of his club.</param>
/// <param name="Part">Share of the clip that has passed.</param>
/// <param name="Yaw">180 faces the camera.</param>
internal sealed record PhotoPose(string Name, bool IsWoman, int Club, int Player, Role Role, string Clip, float Part, float Yaw, Expression Mood = Expression.Calm)
{
    /// <summary>Head and shoulders only.</summary>
    public bool IsBust { get; init; }

    /// <summary>Nothing stands on his back: the page writes it.</summary>
    public bool IsPlain { get; init; }

    /// <summary>He leads his club, whatever his place.</summary>
    public bool IsCaptain { get; init; }

    /// <summary>He holds the cup over his head.</summary>
    public bool HasCup { get; init; }

    /// <summary>The men's and the women's.</summary>
    public static readonly bool[] Leagues = [false, true];

    /// <summary>What pages show besides the faces of all players. A pose belongs to no club where its page has another colour.</summary>
    public static readonly PhotoPose[] Usual =
    [
        .. from isWoman in Leagues
           from club in Enumerable.Range(0, Sides.Clubs)
           let hips = club % 2 == (isWoman ? 1 : 0)
           select new PhotoPose($"Captain/{Of(isWoman)}/{club}", isWoman, club, 1, Role.Bowler,
               hips ? "stand_hips" : "stand", .5f, 192 - 4 * (club % 3), Expression.Focused) { IsCaptain = true },
        .. from isWoman in Leagues
           from club in Enumerable.Range(0, Sides.Clubs)
           select new PhotoPose($"Champion/{Of(isWoman)}/{club}", isWoman, club, 1, Role.Bowler, "lift_cup", .9f, 186, Expression.Shouting) { IsCaptain = true, HasCup = true },
        .. from club in Enumerable.Range(0, Sides.Clubs)
           select new PhotoPose($"Batter/{club}", false, club, 0, Role.Batsman, "lofted_drive", .58f, 145, Expression.Focused),
        .. from club in Enumerable.Range(0, Sides.Clubs)
           select new PhotoPose($"Bowler/{club}", true, club, 9, Role.Bowler, "bowl_fast_0", .7f, 180, Expression.Focused),
        .. from club in Enumerable.Range(0, Sides.Clubs)
           select new PhotoPose($"Back/{club}", false, club, 1, Role.Bowler, "stand_hips", .5f, 6) { IsPlain = true },
        new("WalkOut/0", false, 3, 0, Role.Batsman, "walk_bat", .3f, 8),
        new("WalkOut/1", false, 3, 1, Role.Batsman, "walk_bat", .8f, -6),
        new("Umpire/Waits", false, 3, 6, Role.Umpire, "stand", .5f, 172, Expression.Smiling),
        new("Umpire/Six", false, 3, 6, Role.Umpire, "signal_six", .6f, 180),
        new("Umpire/Out", false, 3, 6, Role.Umpire, "signal_out", .5f, 176),
        new("Cheer", false, 3, 6, Role.Bowler, "celebrate", .5f, 190, Expression.Shouting),
        new("Fists", true, 2, 5, Role.Bowler, "celebrate_fists", .5f, 190, Expression.Shouting),
        new("Lift", false, 3, 0, Role.Bowler, "cheer", .5f, 184, Expression.Shouting),
        new("Clap", true, 2, 3, Role.Fielder, "clap", .5f, 190, Expression.Smiling),
        new("Wave", true, 4, 3, Role.Fielder, "wave", .5f, 190, Expression.Smiling),
        new("Talk", false, 3, 8, Role.Fielder, "talk", .5f, 210, Expression.Smiling),
        new("Raise", false, 0, 2, Role.Batsman, "bat_raise", .7f, 185, Expression.Smiling),
        new("Slog", false, 3, 0, Role.Batsman, "slog", .55f, 170),
        new("Dive", false, 7, 6, Role.Keeper, "keep_dive", .5f, 190),
        new("Appeal", false, 7, 6, Role.Keeper, "appeal", .5f, 190, Expression.Shouting),
    ];

    /// <summary>Everybody's face, by his number in the league.</summary>
    public static IEnumerable<PhotoPose> Faces =>
        from isWoman in Leagues
        from bio in (isWoman ? CONTROLLER.allTeamBiosWomen : CONTROLLER.allTeamBiosMen).BioData
        select new PhotoPose($"ProfilePics/{Of(isWoman)}/{bio.Mid}", isWoman, bio.Tid, bio.Pid - 1,
            Role.Bowler, "stand", .3f, 184 + 6 * (bio.Mid % 4))
        { IsBust = true };

    /// <summary>Who stands for an own eleven: three from different clubs in its shirt, the one in front last.</summary>
    public static PhotoPose[] OwnEleven(bool isWoman) =>
    [
        .. from place in Enumerable.Range(0, 3)
           select new PhotoPose("", isWoman, ClubColours.All.Length - 1, place + 1, Role.Bowler,
               "stand", .3f, 152 + 14 * place, Expression.Smiling) { IsBust = true },
    ];

    public static string Of(bool isWoman) => isWoman ? "Women" : "Men";
}
