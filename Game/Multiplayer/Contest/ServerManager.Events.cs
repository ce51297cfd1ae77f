/*
 * Applies what the server tells to the shared state in Multiplayer, and shows it on the panel
 * before the match and on the board during it. Step passes each message to Hear, which picks the
 * handler by name and by stage. Enter sets the stage to InRoom, GameStart to Playing, and ExitRoom
 * back to Outside. The room info has to come before the game start, which needs its members and
 * overs. RoomMatch is not called from here: it looks at ballsCalled and reward in its own steps.
 */
using System.Text.Json;

namespace Game;

/// <summary>What the server tells.</summary>
public sealed partial class ServerManager
{
    private void Hear(string name, Told told)
    {
        // What fits no case is dropped without a word: a "game next ball" heard in the room
        // changes nothing, nor does a countdown of 700.
        switch (name, stage)
        {
            case ("player connected", Stage.Outside): Panel?.OnMultiPlayerConnected(); break;
            case ("player duplicate", not Stage.Playing): DuplicatePlayer(); break;
            case ("room info", Stage.InRoom): RoomInfo(told); break;
            case ("room found", Stage.InRoom): Panel?.ShowLobby(); break;
            case ("room not found", Stage.InRoom): RoomNotFound(); break;
            case ("player entered room", Stage.InRoom): PlayerEnteredRoom(told); break;
            case ("player exit room", not Stage.Outside): PlayerExitedRoom(told["playerID"].Text); break;
            case ("countdown", Stage.InRoom) when told.Number(0, 600) is { } seconds: Panel?.UpdateCountdown(seconds); break;
            case ("game cancel", Stage.InRoom): Panel?.ShowNoPlayersFoundPopup(); break;
            case ("game abandoned", Stage.InRoom): Panel?.ShowGameAbandonedPopup(PlayerName.Of(told.Text)); break;
            case ("game start", Stage.InRoom): GameStart(); break;
            case ("game update", Stage.Playing): GameUpdate(told); break;
            case ("game next ball", Stage.Playing): GameNextBall(); break;
            case ("emoticon recieve", Stage.Playing): RecieveEmoticon(told); break;
            case ("game finish", Stage.Playing) when told.Value.ValueKind == JsonValueKind.Array: GameFinish(told); break;
        }
    }

    private void DuplicatePlayer()
    {
        // The stage is set directly and not through ExitRoom, so no "exit room" goes out.
        stage = Stage.Outside;
        Panel?.ShowDuplicatePlayerPopup();
    }

    private void RoomInfo(Told told)
    {
        if (RoomPlan.Read(told) is { } room)
        {
            (Multiplayer.roomID, Multiplayer.overs, CONTROLLER.difficultyMode) = (room.Id, room.Overs, room.Difficulty);
            (Multiplayer.playerList, Multiplayer.oversData) = ([.. room.Members], [.. room.Bowling]);
            // The order is the server's: whoever has come into another's room is not meant, wherever he stands.
            if (Multiplayer.host.Length == 0 && room.Members.FirstOrDefault(static member => member.IsMe == Multiplayer.isHost) is { } host)
            {
                // Set only while it is empty, so a later room info does not change it; Enter
                // empties it for the next room. Whoever opened the room finds himself here,
                // whoever joined finds the first member who is not himself.
                Multiplayer.host = host.playerIdwithCountryCode;
            }
            Panel?.UpdatePlayerList();
        }
    }

    private void RoomNotFound()
    {
        stage = Stage.Outside;
        Panel?.ShowRoomNotFoundPopup("Room ID you're trying to join has expired or does not exist.");
    }

    private static void PlayerEnteredRoom(Told told)
    {
        // This is the shared list itself, so adding to it changes the room.
        var members = Multiplayer.playerList;
        // A member who is already listed, or one too many for the seats, is ignored, as the room
        // info may have named him before.
        if (PlayerList.Read(told["playerID"].Text, told["playerName"].Text) is { } member && members.Count < Multiplayer.Seats
            && !members.Exists(each => each.playerIdwithCountryCode == member.playerIdwithCountryCode))
        {
            members.Add(member);
            Panel?.UpdatePlayerList();
        }
    }

    private static void PlayerExitedRoom(string id)
    {
        // The pattern fails both for an unknown id, where Find gives null, and for the player
        // himself, so neither removes anybody.
        if (Multiplayer.playerList.Find(each => each.playerIdwithCountryCode == id) is not { IsMe: false } leaver)
        {
            return;
        }
        Multiplayer.playerList.Remove(leaver);
        Panel?.UpdatePlayerList();
        // RemoveAll stands first, so the score goes even when there is no board to show it.
        if (Multiplayer.playerScores.RemoveAll(each => each.playerIdwithCountryCode == id) > 0 && Board is { } board)
        {
            Toast.Show($"{leaver.PlayerName} has left");
            board.SortAndRankScores();
        }
    }

    /// <summary>Now the player pays. Who has spent his coins since he came into the room stays away.</summary>
    private void GameStart()
    {
        // All that the match needs is checked before the fee is taken: the overs, the player's own
        // place among the members, and the panel that loads the ground.
        if (Multiplayer.oversData.Count == 0 || !Multiplayer.playerList.Exists(static each => each.IsMe) || Panel is not { } panel)
        {
            return;
        }
        if (!ContestPurse.CanPay)
        {
            panel.ShowNoCoinsPopup();
            return;
        }
        ContestPurse.Pay();
        // From here on Hear lets through scores, faces and calls for balls, and no longer what
        // belongs to the room.
        stage = Stage.Playing;
        Multiplayer.Begin();
        // Starts the check of the network, which renews itself through ForInvoke until ExitRoom
        // stops it.
        CheckManualInternetInterruption(stop: false);
        Count("Start");
        if (Multiplayer.roomType == 1)
        {
            Count(Multiplayer.isHost ? "Create" : "Join");
        }
        panel.LoadGroundScene();
    }

    private static void GameUpdate(Told told)
    {
        // One number out of range drops the whole update, so a score never changes without its
        // wickets.
        if (told["score"].Number(0, MultiplayerScore.Most) is { } score
            && told["wickets"].Number(0, 10) is { } wickets && told["lastBallScore"].Number(0, 10) is { } last)
        {
            Multiplayer.Count(told["playerID"].Text, score, wickets, last);
        }
    }

    private static void RecieveEmoticon(Told told)
    {
        // Exactly one letter is taken, and the upper bound is exclusive: with five faces "A" to
        // "E" pass, and "C" becomes face 2. So the index stays below Faces.
        if (told["emoticonindex"].Text is [>= 'A' and < (char)('A' + MultiplayerGroundController.Faces) and var face])
        {
            Board?.AnimateEmoticon(told["playerID"].Text, face - 'A');
        }
    }

    /// <summary>The match takes it up as soon as its own ball is over.</summary>
    private void GameNextBall()
    {
        // The count runs through the whole match. RoomMatch compares it with the balls it has
        // told, so a call that comes during a ball is kept and not lost. The cap keeps surplus
        // calls from going beyond the planned overs.
        Multiplayer.ballsCalled = Math.Min(Multiplayer.ballsCalled + 1, Multiplayer.overs * RunRate.BallsOfAnOver);
        // Cancels the pending check and starts its wait anew.
        CheckManualInternetInterruption(stop: false);
    }

    /// <summary>Whoever does not stand in the table has not played to the end for the server, and gets his fee back in the menu.</summary>
    private void GameFinish(Told told)
    {
        // Take counts rows before they are read, so a row that makes no sense still uses up a seat
        // and is then left out.
        Multiplayer.playerScores = [.. told.Parts().Take(Multiplayer.Seats).Select(MultiplayerScore.ReadFinal).OfType<MultiplayerScore>()];
        // Any value but null, even 0, makes RoomMatch end the match.
        Multiplayer.reward = Multiplayer.playerScores.Find(static each => each.IsMe) is { } mine ? ContestPurse.Win(mine.Rank) : 0;
        Count("Comp");
        // The stage is still Playing here, so the server is told of the exit; afterwards the check
        // of the network stops.
        ExitRoom();
    }
}
