/*
 * Turns the words of a script command into input, waiting and direct calls on the running game.
 * Run matches the words and hands most commands to a private method, which feeds events to the
 * stage and then calls Step, so that the game runs a frame with them. Step is the one place here
 * that calls stage.Frame, and it records in hasEnded that the game has quit. The loops that wait
 * test that field besides a limit of their own. Targets pass through PlaceOf, which turns names or
 * interface units into the pixels that input events need.
 */
using System.Globalization;
using System.Numerics;
using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Runs the commands of a script. Times are measured on the game's clock.</summary>
internal sealed class Driver(Stage stage, DriveLog log)
{
    /// <summary>
    /// Times and limits are in seconds of Clock.RealTime, except FramesToResize, which counts
    /// frames.
    /// </summary>
    private const float PressTime = 0.05f;
    private const float DefaultDragTime = 0.25f;
    private const float LimitForTouch = 10;
    private const float LimitForUntil = 60;
    private const float LimitForStart = 30;
    private const float LimitForRun = 300;
    private const float PlayerPatience = 0.5f;
    private const int FramesToResize = 60;

    private bool hasEnded;

    public void Run(string[] command)
    {
        // After the end, `until end` still passes because Holds answers it from hasEnded without
        // another frame, and `log` because it runs no frame.
        if (hasEnded && command is not (["until", "end", ..] or ["log"])) throw new ToolException("The program has ended.");
        switch (command)
        {
            case ["wait"]: Step(); break;
            case ["wait", var seconds]: Wait(Words.Number(seconds)); break;
            case ["until", var what]: Until(what, LimitForUntil); break;
            case ["until", var what, var limit]: Until(what, Words.Number(limit)); break;
            case ["tap" or "click", .. var target]:
                // The tutorial has several pages, and only OK on the last page closes it. The command therefore presses OK until the tutorial closes.
                do Drag(PlaceOf(target), default, PressTime);
                while (target is ["OK"] && GameController.Instance.CurrentState == GameState.TUTORIAL);
                break;
            // This case must come before the next one, which would take a number for a name. `drag
            // 100 200 50 0` starts at (100, 200) and leaves [50, 0] as the way.
            case ["drag", var x, var y, .. var way] when Words.IsNumber(x): Drag(PlaceOf([x, y]), way); break;
            case ["drag", var name, .. var way]: Drag(PlaceOf([name]), way); break;
            case ["wheel", var steps, .. var target]:
                // The move gets a frame of its own, so the pointer is already at the target when
                // the wheel turns. Without a target, that is the middle of the window.
                stage.Feed(new(InputKind.PointerMove) { Position = PlaceOf(target) });
                Step();
                stage.Feed(new(InputKind.Wheel) { Wheel = new(0, Words.Number(steps)) });
                Step();
                break;
            case ["key", var name]: Press(name, PressTime); break;
            case ["key", var name, var seconds]: Press(name, Words.Number(seconds)); break;
            case ["type", var text]:
                stage.Feed(new(InputKind.Text) { Text = text });
                Step();
                break;
            case ["resize", var size]: Resize(size); break;
            case ["away", var seconds]:
                stage.SetFocus(false);
                Wait(Words.Number(seconds));
                stage.SetFocus(true);
                Step();
                break;
            case ["state", var name]:
                GameController.Instance.ChangeState(Words.Member<GameState>(name));
                Step();
                break;
            case ["level", var name]:
                // Tested first because Enum.Parse would throw its own exception for an unknown
                // name, without the list of levels.
                if (!LevelSheets.InGame.Contains(name))
                    throw new ToolException($"The game has no level {name}. It has {string.Join(", ", LevelSheets.InGame)}.");
                MainPanel.Visit(Enum.Parse<LevelInAppName>(name));
                Step();
                break;
            case ["rehearse", var name]:
                if (!Rehearsal.Open(name))
                    throw new ToolException($"There is no {name}. There are Sale, Revives, {string.Join(", ", Enum.GetNames<SpecialEventType>())}.");
                break;
            case ["gift", .. var rewards]: Give(rewards); break;
            case ["steer"]: Steer(0); break;
            case ["steer", var error]: Steer(Words.Number(error)); break;
            case ["play"]: Play(); break;
            case ["play", var error]: Play(Words.Number(error)); break;
            case ["play", var error, var seconds]: Play(Words.Number(error), Words.Number(seconds)); break;
            case ["picture", var file]: SavePicture(file); break;
            case ["tree", .. var names]: ShowTree(names); break;
            case ["log"]: log.Show(); break;
            default: throw new ToolException("There is no such command; see --help.");
        }
    }

    public void SavePicture(string file)
    {
        // A stage that cannot draw makes the script skip the picture and go on instead of failing.
        if (stage.NoPictureReason is { } reason)
        {
            Console.WriteLine($"{file} is skipped: {reason}");
            return;
        }

        // ReadPicture needs a frame that ran as watched, so a picture moves the game on by one
        // frame.
        Step(isWatched: true);
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, stage.ReadPicture().ToPng());
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{file}  {Screen.Width}x{Screen.Height} at {Clock.RealTime:0.00} s"));
    }

    /// <summary>
    /// The flag stays set once a frame has reported the end. The operator evaluates its right side
    /// even then, so a further call still runs a frame; loops have to test hasEnded themselves.
    /// </summary>
    private void Step(bool isWatched = false) => hasEnded |= !stage.Frame(isWatched);

    /// <summary>
    /// Returns early, without an error, if the game ends. Zero seconds run no frame.
    /// </summary>
    private void Wait(float seconds)
    {
        for (var end = Clock.RealTime + seconds; !hasEnded && Clock.RealTime < end;) Step();
    }

    /// <summary>
    /// A leading `!` waits for the opposite: `!GAMEPLAY` runs frames while that state lasts. The
    /// condition is tested before the limit, so one that already holds costs no frame, and one that
    /// comes true in the last frame still counts.
    /// </summary>
    private void Until(string what, float limit)
    {
        var isWanted = !what.StartsWith('!');
        var name = isWanted ? what : what[1..];
        for (var end = Clock.RealTime + limit; Holds(name) != isWanted; Step())
            if (hasEnded || Clock.RealTime >= end) throw new ToolException(string.Create(CultureInfo.InvariantCulture, $"That has not come in {limit} s."));
    }

    /// <summary>
    /// The order decides what a name means: `end`, then a game state, then objects or labels on the
    /// screen. One visible match is enough, so with `!` all matches have to be out of sight.
    /// </summary>
    private bool Holds(string name) => name == "end" ? hasEnded
        : Enum.TryParse<GameState>(name, out var state) ? GameController.Instance.CurrentState == state
        : ScreenFinder.FindAll(name).Exists(ScreenFinder.IsShown);

    // Returns the position of a target in pixels. Waits for an object that is still appearing, as a player would.
    private Vector2 PlaceOf(string[] target)
    {
        // No words mean the middle of the window, two words a position in units; otherwise the
        // first word is looked up as a name.
        if (target is []) return new Vector2(Screen.Width, Screen.Height) / 2;
        if (target is [var x, var y]) return ScreenFinder.ToPixels(new(Words.Number(x), Words.Number(y)));
        var obstacle = "";
        for (var end = Clock.RealTime + LimitForTouch; !hasEnded && Clock.RealTime < end; Step())
        {
            // Set anew in each round, so that the error reports what stood in the way in the last
            // frame, not an earlier reason.
            obstacle = "is not there";
            foreach (var found in ScreenFinder.FindAll(target[0], inInterface: true))
            {
                if (ScreenFinder.ObstacleOf(found) is not { } reason) return found.RectTransform.ScreenCenter;
                obstacle = reason;
            }
        }

        throw new ToolException($"{target[0]} {obstacle}.");
    }

    private void Drag(Vector2 place, string[] way)
    {
        // Accepts two or three words: the way in x and y, and perhaps the seconds.
        if (way is not [var x, var y, .. { Length: < 2 } rest]) throw new ToolException("It needs a way to the right and down.");
        // Scripts count y downwards but pixels grow upwards, hence the minus. At a UnitScale of 2,
        // the way `50 30` becomes (100, -60) pixels.
        Drag(place, new Vector2(Words.Number(x), -Words.Number(y)) * Canvas.UnitScale, rest is [var seconds] ? Words.Number(seconds) : DefaultDragTime);
    }

    private void Drag(Vector2 place, Vector2 way, float seconds)
    {
        stage.Feed(new(InputKind.PointerMove) { Position = place });
        stage.Feed(new(InputKind.PointerDown) { Position = place });
        Step();
        // Time counts from after the frame with the press. If `seconds` is 0, the loop is skipped
        // and nothing is divided by it.
        var start = Clock.RealTime;
        while (!hasEnded && Clock.RealTime - start < seconds)
        {
            var share = Math.Min((float)(Clock.RealTime - start) / seconds, 1);
            // Moves in proportion to the time: after 0.1 of 0.25 s the pointer has covered 40% of
            // the way. A tap has no way and sends no moves while it is held.
            if (way != default) stage.Feed(new(InputKind.PointerMove) { Position = place + way * share });
            Step();
        }

        // The loop usually stops short of the full way, so the release itself carries the exact
        // end.
        stage.Feed(new(InputKind.PointerUp) { Position = place + way });
        Step();
    }

    private void Press(string name, float seconds)
    {
        // Looked up before any input is fed, so a name that fails here leaves no key pressed.
        var key = Words.Member<Key>(name);
        stage.Feed(new(InputKind.KeyDown) { Key = key });
        Step();
        Wait(seconds);
        stage.Feed(new(InputKind.KeyUp) { Key = key });
        Step();
    }

    private static ScriptedPlayer Steer(float humanError)
    {
        // Reuses a player from an earlier command, so that two of them do not steer at once. Play
        // may have switched it off, which is why it is enabled again below.
        var player = World.Find<ScriptedPlayer>() ?? World.Add(new("ScriptedPlayer")).Add<ScriptedPlayer>();
        player.HumanError = humanError;
        player.LargestError = float.PositiveInfinity;
        player.IsEnabled = true;
        return player;
    }

    // Taps until a run begins, like a player who skips all texts, and then lets the scripted player steer the line.
    private void Play(float humanError = 0, float seconds = LimitForRun)
    {
        var player = Steer(humanError);
        var game = GameController.Instance;
        // The state is tested again after every pause, so nothing is tapped once the run has
        // begun.
        for (var end = Clock.RealTime + LimitForStart; game.CurrentState != GameState.GAMEPLAY; Wait(PlayerPatience))
        {
            if (hasEnded || Clock.RealTime >= end) throw new ToolException($"No run starts from {game.CurrentState}.");
            if (game.CurrentState == GameState.LevelBoxWindow) Press($"{Key.Escape}", PressTime);
            else Drag(PlaceOf([]), default, PressTime);
        }

        // `seconds` limits the steering, not the run. With `play 0 20` the player is disabled 20 s
        // after the start, and the loop goes on until the state changes or LimitForRun is over.
        var start = Clock.RealTime;
        for (; game.CurrentState == GameState.GAMEPLAY; Step())
        {
            if (hasEnded || Clock.RealTime >= start + LimitForRun) throw new ToolException("The run does not end.");
            player.IsEnabled = Clock.RealTime < start + seconds;
        }

        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"played to {game.CurrentState} at {Clock.RealTime:0.00} s, {player.Taps} taps"));
    }

    private void Resize(string text)
    {
        if (LaunchOptions.ParseSize(text) is not { } size) throw new ToolException("A size looks like 1280x720.");
        var before = (Screen.Width, Screen.Height);
        stage.Resize(size.Width, size.Height);
        // Waits for any change of size rather than for the requested one, since a window may get a
        // different size. If the size is already right, no change would come, so the wait is
        // skipped.
        for (var i = 0; i < FramesToResize && !hasEnded && (Screen.Width, Screen.Height) == before && before != size; i++) Step();
        Step();
    }

    private static void ShowTree(string[] names)
    {
        var roots = names is [] ? World.FindAll<Canvas>().ConvertAll(canvas => canvas.SceneObject) : ScreenFinder.FindAll(names[0]);
        foreach (var root in roots) Console.Write(ScreenFinder.Describe(root));
    }

    private void Give(string[] rewards)
    {
        // An odd number of words leaves a last chunk of one, which is rejected. `COINS 100
        // HEART_CUBES 4` gives two pairs, and the two lists below keep their order, so that each
        // amount stays with its kind.
        var pairs = rewards.Chunk(2).ToArray();
        if (pairs is [] or [.., { Length: 1 }]) throw new ToolException("A gift has kinds, each with its amount: COINS 100 HEART_CUBES 4.");
        LuckyBoxLotteryManager.Instance.GrantRewards([.. pairs.Select(static pair => Words.Member<LuckyBoxController.Reward>(pair[0]))],
            [.. pairs.Select(static pair => Words.Number<int>(pair[1]))], false, false);
        Step();
    }
}
