using System.Globalization;
using System.Numerics;
using Game;
using Tools.Views.Demo;

namespace Tools.Views;

/// <summary>
/// Any ground in any weather from any place. "3-night-bird" names a usual place: play, rope or bird;
/// "3-night:0,2,-20:0,1,9:30" gives the camera's place, what it looks at and its lens in degrees.
/// </summary>
internal static class GroundViews
{
    private static readonly Dictionary<string, string> places = new()
    {
        ["play"] = "0,10.5,-75:0,3,30:14",
        ["rope"] = "30,2,-58:-14,7,40:50",
        ["bird"] = "-46,62,-118:4,0,12:50",
    };

    public static View? Find(string name)
    {
        var parts = name.Split('-', 3) is [var number, var condition, var place] && places.TryGetValue(place, out var spot)
            ? $"{number}-{condition}:{spot}".Split(':')
            : name.Split(':');
        if (parts.Length != 4 || parts[0].Split('-') is not [var ground, var weather])
        {
            return null;
        }
        return new View(name, () =>
        {
            (CONTROLLER.selectedGround, CONTROLLER.weatherCondition) = (ground, weather);
            return new DemoScene(Point(parts[1]), Point(parts[2]), float.Parse(parts[3], CultureInfo.InvariantCulture));
        }, 2);
    }

    private static Vector3 Point(string text)
    {
        var numbers = text.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        return new Vector3(numbers);
    }
}
