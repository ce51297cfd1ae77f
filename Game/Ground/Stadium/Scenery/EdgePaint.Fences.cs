namespace Game;

/// <summary>What keeps people off the grass between the stands.</summary>
internal sealed partial class EdgePaint
{
    private const float Foot = Height;

    /// <summary>Bricks or stones with a coping; sizes are in metres.</summary>
    private void Wall(Vector3 stone, float top, float high, float wide)
    {
        Sheet(0, Foot - top * Metre, Width, top * Metre, stone * .66f);
        for (var row = 0; row * high < top; row++)
        {
            for (var piece = 0; piece <= Long / wide; piece++)
            {
                var tone = stone * Draw(.82f, 1.08f) * (1 - .07f * row * high);
                Sheet((piece + row % 2 * .5f) * wide * Metre, Foot - (top - row * high) * Metre, wide * Metre - 2, high * Metre - 2, tone);
            }
        }
        Sheet(0, Foot - top * Metre - 7, Width, 10, stone * 1.25f);
    }

    /// <summary>Upright, painted white or left brown.</summary>
    private void Boards(Vector3 wood)
    {
        const int count = 200;
        Sheet(0, Foot - 2.0f * Metre, Width, 2.0f * Metre, wood * .50f);
        for (var board = 0; board < count; board++)
        {
            var tall = (2.2f + Draw(0, .05f)) * Metre;
            Sheet(board * Width / (float)count, Foot - tall, Width / (float)count - 1.6f, tall, wood * Draw(.86f, 1.02f));
        }
        Sheet(0, Foot - 1.9f * Metre, Width, 6, wood * 1.1f);
    }

    /// <summary>Clipped, and lit on its top.</summary>
    private void Hedge(Vector3 leaf)
    {
        const float top = 2.25f;
        Sheet(0, Foot - 2.15f * Metre, Width, 2.2f * Metre, leaf * .50f);
        for (var dab = 0; dab < 9000; dab++)
        {
            var up = MathF.Sqrt(Draw(0, 1)) * top;
            var light = .52f + .30f * up / top + (up > 2.05f ? .24f : 0) + Draw(-.10f, .12f);
            Dab(Draw(0, Width), Foot - up * Metre, Draw(2.2f, 5.5f), leaf * light);
        }
    }
}
