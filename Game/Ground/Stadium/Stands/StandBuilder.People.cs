namespace Game;

/// <summary>Who fills a stand, and what they have brought.</summary>
public sealed partial class StandBuilder
{
    // Metres.
    private const float PairWidth = 1.02f;
    private const float BesideASheet = .9f;

    // Shares of the places.
    private const float EmptySeats = .02f;
    private const float OftenEmpty = .34f;
    private const float OnSteps = .07f;

    /// <summary>Pieces of a sheet.</summary>
    private const int Folds = 16;

    /// <summary>As a share of the rows.</summary>
    private const float LowestFlags = .4f;

    /// <summary>People on most of the seats, mainly in the colours of the sides.</summary>
    public List<Pair> People(CrowdColours colours, Func<Vector3, float> sunlight)
    {
        var light = Covered(sunlight)!;
        if (shape.IsBank)
        {
            var bank = new BankBuilder(plan, number);
            return [.. from party in bank.Parties()
                       from guest in party.Guests.Select(static (guest, i) => (guest.Place, guest.Stands, Seat: i))
                       let place = bank.PlaceOf(guest.Place.X, guest.Place.Y)
                       let worn = colours.Choose(BlockOf(place), party.Number, guest.Seat)
                       select Pair.OnBank(place, worn.First, worn.Second, light(place + new Vector3(0, .8f, 0)), guest.Stands)];
        }
        return [.. Seats().Select(each =>
        {
            var (first, second) = colours.Choose(BlockOf(each.Place), each.Seat, each.Row);
            return new Pair(each.Place, first, second, light(each.Place + new Vector3(0, .8f, 0)));
        })];
    }

    /// <summary>Two bays between steps hold people of one kind.</summary>
    public int BlockOf(Vector3 place) => number * 64 + (int)((lot.Along(place) / lot.Half + 1) * .25f * bays);

    /// <summary>Where pairs sit or stand.</summary>
    private IEnumerable<(Vector3 Place, int Seat, int Row)> Seats()
    {
        if (shape.IsBank)
        {
            var bank = new BankBuilder(plan, number);
            return bank.Parties().Select(each => (bank.PlaceOf(each.Middle.X, each.Middle.Y), each.Number, 0));
        }
        return (from tier in shape.Tiers
                from row in Enumerable.Range(0, HasBoxes && tier == shape.Tiers[^1] ? tier.Rows - 1 : tier.Rows)
                from bay in Enumerable.Range(0, bays)
                from seat in SeatsOf(tier, row, bay)
                select (seat.Place, seat.Seat, row)).Concat(Guests());
    }

    /// <summary>Guests who have come out of their rooms behind the last row.</summary>
    private IEnumerable<(Vector3 Place, int Seat, int Row)> Guests()
    {
        var last = shape.Tiers[^1];
        for (var along = 1.5f - lot.Half; HasBoxes && along < lot.Half; along += 1.9f)
        {
            var seat = number * 4096 + (int)((along + lot.Half) * 2);
            if (Noise.Random(seat, 0, 16) < .6f)
            {
                yield return (lot.At(along, last.BackDepth - .3f, last.BackHeight + .55f), seat, last.Rows);
            }
        }
    }

    private IEnumerable<(Vector3 Place, int Seat)> SeatsOf(Tier tier, int row, int bay)
    {
        var (from, to) = (Edge(bay) + Aisle, Edge(bay + 1));
        if (Noise.Random(number * 64 + bay, row, 15) < OnSteps)
        {
            yield return (lot.At(from - Aisle * .5f, tier.Depth + (row + .55f) * tier.Run, tier.Height + (row + .5f) * tier.Rise - .1f),
                (number * 64 + bay) * 64 + 63);
        }
        var stretch = 1 + (tier.Depth + row * tier.Run) / Lot.Front;
        var pairs = (int)((to - from) * stretch / PairWidth);
        for (var pair = 0; pair < pairs; pair++)
        {
            var seat = (number * 64 + bay) * 64 + pair;
            if (Noise.Random(seat, row, 9) < EmptyAt(from + (to - from) * pair / pairs, tier.Depth + row)
                || IsInExit(tier, row, bay, from + (pair + .5f) / pairs * (to - from)))
            {
                continue;
            }
            // People lean to either side, and are not of one height.
            var along = from + (pair + .5f + (Noise.Random(seat, row, 10) - .5f) * .36f) / pairs * (to - from);
            var height = tier.Height + (row + .5f) * tier.Rise - .12f - .1f * Noise.Random(seat, row, 11);
            yield return (lot.At(along, tier.Depth + (row + .55f) * tier.Run, height), seat);
        }
    }

    /// <summary>Friends sit together, and between them seats stay free, mostly far up and in the first rows.</summary>
    private float EmptyAt(float along, float row) =>
        EmptySeats + OftenEmpty * Math.Clamp((Noise.Layers(along / 3.2f + 300, row / 2.6f + number * 17, 1024, 2, 46) - .52f) * 4, 0, 1);

    /// <summary>Flags that some of the people wave.</summary>
    public List<Pair> Flags(CrowdColours colours, Func<Vector3, float> sunlight) =>
        [.. SomePlaces((int)(lot.Half * (shape.IsBank ? .16f : .34f) * shape.Tiers.Length)).Select((head, i) =>
    {
        var (main, second) = colours.Side(BlockOf(head), i);
        return new Pair(head - new Vector3(0, 1.2f, 0), main,
            Vector3.Distance(main, second) < .35f ? new Vector3(.95f) : second, Covered(sunlight)!(head + Vector3.UnitY));
    })];

    /// <summary>
    /// Sheets that people have painted and tied to the rail before the first row: any lower, the boards would hide them. On a
    /// bank, their blankets.
    /// </summary>
    public MeshBuilder Banners(CrowdColours colours, Func<Vector3, float> sunlight)
    {
        if (shape.IsBank)
        {
            return new BankBuilder(plan, number).Rugs(sunlight);
        }
        var mesh = new MeshBuilder { Sunlight = sunlight };
        foreach (var (bay, from, length) in Sheets())
        {
            var (main, second) = colours.Side(BlockOf(lot.At(from, 0, 0)), 0);
            mesh.Colour = (int)(Noise.Random(bay, number, 73) * 3) switch
            {
                0 => new Vector3(.80f, .79f, .75f),
                1 => Vector3.Lerp(main, new(.7f), .3f) * .85f,
                _ => Vector3.Lerp(second, new(.8f), .45f)
            };
            var top = shape.Tiers[0].Height + .62f;
            // Steps of five go through all texts before one comes again.
            var (row, column) = Math.DivRem((bay * 5 + number * 7) % (BannerPaint.Rows * 2), 2);
            for (var fold = 0; fold < Folds; fold++)
            {
                var (left, right) = (fold / (float)Folds, (fold + 1f) / Folds);
                mesh.Quad(
                    On(left, 1), On(right, 1), On(right, 0), On(left, 0), -lot.Away(from),
                    new Vector4((column + .008f + .984f * left) / 2, (row + .03f) / BannerPaint.Rows,
                        (column + .008f + .984f * right) / 2, (row + .97f) / BannerPaint.Rows));
            }

            // A banner is tied on at its corners and in the middle, sags between them, and its hem swings in and out.
            Vector3 On(float along, float down) => lot.At(
                from + length * float.Lerp(along, .5f, .06f * down),
                -.14f - down * (.10f + .30f * Noise.At(along * 9, bay, 64, 74)),
                top + .04f - .15f * MathF.Abs(MathF.Sin(along * MathF.Tau)) * (1 - .4f * down) - down * (.84f + .10f * Noise.At(along * 5, bay, 64, 75)));
        }
        return mesh;
    }

    /// <summary>Whether somebody who stands there before the first row hides what is written on a sheet.</summary>
    public bool IsBeforeASheet(Vector3 place) =>
        !shape.IsBank && lot.Depth(place) is not null && lot.Along(place) is var along
        && Sheets().Any(sheet => along > sheet.From - BesideASheet && along < sheet.From + sheet.Length + BesideASheet);

    /// <summary>Where along the stand each of them hangs.</summary>
    private IEnumerable<(int Bay, float From, float Length)> Sheets()
    {
        for (var bay = 0; bay < bays; bay++)
        {
            var (from, length) = (Edge(bay) + 1.5f + Noise.Random(bay, number, 71) * 1.5f, 2.8f + Noise.Random(bay, number, 72) * 1.2f);
            if (Noise.Random(bay, number, 70) >= .15f && Ringside.IsFree(DegreesOf(from)) && Ringside.IsFree(DegreesOf(from + length))
                && !YardThings.Hides(DegreesOf(from), DegreesOf(from + length)))
            {
                yield return (bay, from, length);
            }
        }

        float DegreesOf(float along)
        {
            var place = lot.At(along, 0, 0);
            return float.RadiansToDegrees(MathF.Atan2(place.X, place.Z));
        }
    }

    /// <summary>Where spectators hold up their cameras, each before somebody's face.</summary>
    public IEnumerable<Vector3> Cameras(int count)
    {
        var places = Seats().Select(static each => each.Place).ToArray();
        return Enumerable.Range(0, Math.Min(count, places.Length))
            .Select(i => places[(int)(Noise.Random(i, number, 52) * places.Length)] + new Vector3(0, shape.IsBank ? 1.45f : 1.15f, 0));
    }

    /// <summary>Heads here and there among the spectators, not so low that a player's head would hide them.</summary>
    private IEnumerable<Vector3> SomePlaces(int count) => Enumerable.Range(0, count).Select(i =>
    {
        var tier = shape.Tiers[i % shape.Tiers.Length];
        var (row, along) =
            (float.Lerp(LowestFlags, 1, Noise.Random(i, number, 50)) * tier.Rows, (Noise.Random(i, number, 51) * 2 - 1) * (lot.Half - (shape.IsBank ? 6 : 2)));
        return shape.IsBank
            ? new BankBuilder(plan, number).PlaceOf(along, 1 + row * tier.Run * .85f) + new Vector3(0, 1.4f, 0)
            : lot.At(along, tier.Depth + row * tier.Run, tier.Height + row * tier.Rise + 1.1f);
    });
}
