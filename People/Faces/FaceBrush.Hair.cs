using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>Hair on the head.</summary>
internal sealed partial class FaceBrush
{
    /// <summary>How surely a place is covered by hair.</summary>
    private float Growth(Vector3 place)
    {
        if (!hair.IsFull && hair.Photo(place) is { } photo)
        {
            return Thinned(place, photo.Growth);
        }
        var cover = hair.Cover(place, hair.IsTied ? .0150f : .0080f, strands: true);
        return hair.Style == HairStyle.Afro ? Wisps(place, cover) : Thinned(place, cover);
    }

    /// <summary>Hair grows ever thinner towards its edge; what is seen there is skin under a veil of single hairs.</summary>
    private float Thinned(Vector3 place, float growth)
    {
        if (growth is 0 or 1)
        {
            return growth;
        }
        growth = MathF.Min(1, growth * 1.15f);
        var (across, along) = hair.AtTheEdge(place);
        var single = TileMap.Hairs.At(across / .021f, along / .06f) - .5f;
        return Math.Clamp(growth * Curve.Mix(growth, 1, .12f) + 2.4f * single * growth * (1 - growth), 0, 1);
    }

    /// <summary>What curls ends in small tufts, with skin between them.</summary>
    private float Wisps(Vector3 place, float cover)
    {
        if (cover is 0 or 1)
        {
            return cover;
        }
        var single = TileMap.Noise.At(place.X * 30 + place.Z * 12, place.Y * 30);
        return Math.Clamp((cover * 1.45f - .62f * (1 - single) - .12f) * 2.2f, 0, 1);
    }

    /// <summary>Hairs side by side. Behind, and where they cross the crown, texels are too wide for single ones.</summary>
    private float Strand(Vector3 place, float across, float along)
    {
        var crossing = hair.LiesAcross ? Curve.Ease(1.745f, 1.770f, place.Y) : 0;
        return Curve.Mix(TileMap.Hairs.At(across / .034f, along), TileMap.Hairs.At(across / .090f, along),
            MathF.Max(crossing, Curve.Ease(.03f, -.04f, place.Z)));
    }

    private Vector4 PaintPhotographed(in Texel texel, float hairs, ref float height)
    {
        var place = texel.Position;
        var bright =
            MathF.Min(1 + (hairs - 1) * Curve.Mix(1.10f, .50f, Curve.Ease(.15f, .45f, hairColour.X)) * (hair.Style == HairStyle.Curly ? .7f : 1), 1.6f);
        if (isFar)
        {
            bright = Curve.Mix(.95f, bright, .45f); // strong locks would look grey there
        }
        height = (hairs - 1) * .00035f;
        if (hair.HasTufts)
        {
            bright = Curve.Mix(bright, 1, .5f * (1 - hair.Clipped(place)));
            // Clipped hair lies in the shade of the tufts.
            var fairer = Curve.Ease(.15f, .32f, hairColour.X);
            bright *= Curve.Mix(Curve.Mix(.74f, .92f, fairer), Curve.Mix(.56f, .95f, fairer), hair.Clipped(place));
        }
        // The scalp shines through where they are cut short.
        var stubs = TileMap.Hairs.At(MathF.Atan2(place.X, place.Z + .012f) * 2.4f, place.Y / .025f);
        var scalp = hair.Shorn(place) * (.55f + .25f * Curve.Ease(1.5f, .6f, hairs) + .5f * Curve.Ease(.85f, .15f, stubs));
        var colour = Pigment.Mix(HairAt(place) * (bright * Curve.Mix(.84f, 1.20f, Curve.Ease(1.70f, 1.80f, place.Y))),
            Pigment.Mix(skin, new Vector3(skin.Y), .6f - .3f * Fair) * Curve.Mix(.72f, .84f, Fair), scalp);
        return new Vector4(colour * Shade(texel.Openness), .45f - .26f * Math.Clamp(hairs - .5f, 0, 1) * (1 - scalp));
    }

    private Vector4 PaintHair(in Texel texel, ref float height)
    {
        var place = texel.Position;
        if (hair.Photo(place) is { } photo)
        {
            return PaintPhotographed(texel, photo.Hairs, ref height);
        }
        var (across, along) = hair.Flow(place);
        float wave = .003f * (TileMap.Noise.At(across * 1.5f, along * 1.2f) - .5f), sheen = .30f;
        var strand = .68f * Strand(place, across + wave, along / .6f) + .32f * TileMap.Noise.At((across + 2 * wave) / .16f + .3f, along / 1.4f + seed);
        strand = Math.Clamp((strand - .5f) * (hair.Style == HairStyle.Loose ? 1.2f : 1.9f) + .5f, 0, 1);
        height = strand * .00030f;
        if (hair.Clipped(place) is > 0 and var clipped) // too short to lie down
        {
            var stubs = TileMap.Hairs.At(MathF.Atan2(place.X, place.Z + .012f) * 1.2f, place.Y / .10f);
            (strand, height, sheen) = (Curve.Mix(strand, stubs, clipped), Curve.Mix(height, stubs * .00025f, clipped), Curve.Mix(sheen, .08f, clipped));
        }
        var parting = hair.Parting(place);
        // Locks and the shade of the sides are seen from afar too, where single hairs melt into one.
        var lock_ = TileMap.Noise.At((across + .3f * along) / .11f, along / .5f + seed);
        var colour =
            HairAt(place) * ((.50f + .75f * strand) * (.74f + .52f * lock_) * Curve.Mix(female ? .96f : .74f, 1.06f, Curve.Ease(1.70f, 1.80f, place.Y)))
                + new Vector3(.018f * strand);
        var roots = 1 - hair.Cover(place - new Vector3(0, .010f, 0), .010f); // skin between the first hairs
        colour = Pigment.Mix(colour, skin * .72f, roots * .62f * Curve.Ease(.75f, .2f, strand));
        colour = Pigment.Mix(colour, skin * .82f, parting * .5f);
        if (hair.IsTied)
        {
            colour *= Curve.Mix(.98f, .80f, hair.Cover(place - new Vector3(0, .020f, 0), .012f)); // it lies in the shade of the locks on it
        }
        return new Vector4(colour * Shade(texel.Openness), .45f - sheen * strand * (1 - roots));
    }
}
