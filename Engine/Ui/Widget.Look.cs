using System.Collections.Concurrent;
using System.Reflection;
using SkiaSharp;

namespace Engine;

/// <summary>Tells whether a widget would look the same as before.</summary>
public abstract partial class Widget
{
    /// <summary>Shadows and rings reach no further from their box, in units of the canvas.</summary>
    private const float RoomForEdges = 36;

    private static readonly ConcurrentDictionary<Type, bool> painters = [];

    /// <summary>It draws something itself and not only its parts.</summary>
    private bool Paints => painters.GetOrAdd(GetType(), static type => IsOwn(type, nameof(Paint)) || IsOwn(type, nameof(PaintOver)));

    /// <summary>Adds everything that decides how the widget and its parts look, and the room that they fill.</summary>
    /// <returns>False where that cannot be told.</returns>
    internal bool TellLook(ref HashCode look, ref SKRect reach)
    {
        var shows = On && Alpha > 0;
        look.Add(shows);
        if (!shows)
        {
            return true;
        }
        if (Cuts || IsHollow || (Paints && !TellPaint(ref look)))
        {
            return false;
        }
        look.Add(HashCode.Combine(Box, Alpha, LocalPosition, LocalScale, LocalAngles));
        var room = Paints ? SKRect.Inflate(Box, RoomForEdges, RoomForEdges) : SKRect.Empty;
        if (!TellParts(ref look, ref room))
        {
            return false;
        }
        room = Moves ? Movement().MapRect(room) : room;
        reach = reach.IsEmpty ? room : room.IsEmpty ? reach : SKRect.Union(reach, room);
        return true;
    }

    /// <summary>The same for its parts alone.</summary>
    private protected bool TellParts(ref HashCode look, ref SKRect reach)
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Widget part && !part.TellLook(ref look, ref reach))
            {
                return false;
            }
        }
        return true;
    }

    /// <summary>Adds everything that decides what the widget itself paints, besides its box.</summary>
    /// <returns>False where that cannot be told: it is painted anew for every picture.</returns>
    protected virtual bool TellPaint(ref HashCode look) => false;

    private static bool IsOwn(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, [typeof(SKCanvas)])!.DeclaringType != typeof(Widget);
}
