/*
 * Checks the texts by which rooms are found and matches told, without a ground or a line.
 * PelrinKestScript turns the address and port of a host into a room number and back, and writes
 * and reads beacons; RoomText carries pairs of key and value, and ToldResult puts the result of a
 * ball into them. The tests mostly write something and read it back, or give a wrong text and
 * expect null.
 */
using System.Net;

namespace Tests;

public sealed class RoomTests
{
    [Theory]
    [InlineData("192.168.43.1", "C0A82B01")]
    [InlineData("10.0.0.5", "A000005")]
    public void The_rooms_number_is_its_hosts_address(string address, string number)
    {
        Assert.Equal(number, PelrinKestScript.RoomId(IPAddress.Parse(address)));
        Assert.Equal(new IPEndPoint(IPAddress.Parse(address), 37000), PelrinKestScript.HostOf($" {number.ToLowerInvariant()} "));
    }

    /// <summary>Another copy on the machine has the usual port.</summary>
    [Fact]
    public void A_second_room_has_a_number_of_its_own()
    {
        var second = new IPEndPoint(IPAddress.Parse("10.0.0.5"), PelrinKestScript.Port + 2);
        // The number behind the dash is the distance from the usual port, here 2. At the usual
        // port itself there is no dash.
        Assert.Equal("A000005-2", PelrinKestScript.RoomId(second.Address, second.Port));
        Assert.Equal(second, PelrinKestScript.HostOf("a000005-2"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("XYZ")]
    [InlineData("1C0A82B01")]
    [InlineData("A000005-99")]
    [InlineData("A000005-")]
    public void A_wrong_number_is_no_room(string typed) => Assert.Null(PelrinKestScript.HostOf(typed));

    [Fact]
    public void An_address_may_be_typed() => Assert.Equal(new IPEndPoint(IPAddress.Parse("80.1.2.3"), 5000), PelrinKestScript.HostOf("80.1.2.3:5000"));

    [Fact]
    public void A_beacon_tells_whose_room_is_where()
    {
        // The beacon tells only name and port; the address is the one it was heard from.
        var (player, place) = PelrinKestScript.Hear(IPAddress.Loopback, PelrinKestScript.Announce("Ann", 37001))!.Value;
        Assert.Equal(("Ann", "127.0.0.1:37001"), (player, $"{place}"));
        Assert.Null(PelrinKestScript.Hear(IPAddress.Loopback, "NAME=Ann"));
    }

    [Fact]
    public void Any_name_arrives_as_it_is()
    {
        // The name holds the very signs that part pairs and values, and .1f + .2f shows that a
        // float loses no digit on the way.
        var told = new RoomText(RoomProperty.userName.Is("A#b=%23 é"), RoomProperty.battingBallAngle.Is(.1f + .2f));
        var text = RoomText.Read($"{told}")!;
        Assert.Equal("A#b=%23 é", RoomProperty.userName.Of(text));
        Assert.Equal(.1f + .2f, RoomProperty.battingBallAngle.Of(text));
    }

    [Theory]
    [InlineData("")]
    [InlineData("RD")]
    [InlineData("RD=13")]
    [InlineData("RD=1#HS=NaN")]
    [InlineData("RD=1#Dispose=")]
    [InlineData("BHP=1,2")]
    [InlineData("NIN=1|-1")]
    [InlineData("SP=../x")]
    [InlineData("NAME=more than twenty letters")]
    public void A_wrong_pair_spoils_the_whole_text(string text) => Assert.Null(RoomText.Read(text));

    /// <summary>Longer texts do not travel. Off a no-ball three or four may be run before a throw gives four more away.</summary>
    [Theory]
    [InlineData(6, 1)]
    [InlineData(8, 1)]
    [InlineData(0, 8)]
    public void A_whole_result_fits_into_a_text_and_arrives(int runs, int extras)
    {
        // BallFacts is a value type. It is kept boxed, because SetValue would otherwise fill a
        // copy that is then lost.
        object facts = default(BallFacts);
        foreach (var fact in typeof(BallFacts).GetProperties())
        {
            // Whatever is not a string is set to true, so a new bool or string counts towards the
            // length by itself, while a property of another type makes SetValue throw.
            fact.SetValue(facts, fact.PropertyType == typeof(string) ? new string('x', 20) : true);
        }
        var report = new BallReport(IsLegal: true, IsFaced: true, runs, extras, WicketType.RunOut, Catcher: 10, Out: 10, IsBoundary: true);
        var result = new ToldResult(report, (BallFacts)facts with { Fielder = new('x', 40) }, IsOverStepped: true, StrikerWhenCaught: 1 / 3f);
        var text = $"{new RoomText(ToldResult.Form.Write(result))}";
        // The result may fill less than half of the longest text, even with every fact set.
        Assert.True(text.Length < Resender.Longest / 2);
        Assert.Equal(result, ToldResult.Form.Read(RoomText.Read(text)!));
    }
}
