/*
 * Shows what can be done to the line itself: jumps, materials, skins, followers and a turn played
 * from a score. ShowLine fills its own leg and then calls the other three Show methods, whose legs
 * follow in that order. Objects that need the line get it from a cue during the run, since it is
 * not at hand while the course is built. ShowNotes also records its corner in `taken`, which Fill
 * reads at the end to drop the automatic tap there. Sparks serves the other parts of the course as
 * well.
 */
using System.Numerics;
using System.Text;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Components for the line and its skin, and objects that follow the line.
public sealed partial class CourseShow
{
    private void ShowLine()
    {
        var time = Leg(nameof(HeroJump), nameof(HeroMatChanger));
        var leap = course.Put(new SceneObject("Leap"), course.On(time));
        var jump = leap.Add<HeroJump>(static jump => jump.jumpForce = 300);
        // Jumping is enabled 0.4 seconds before the jump is asked for.
        leap.CallsOnce(time + 0.2, jump, nameof(jump.EnableJump));
        leap.CallsOnce(time + 0.6, jump, nameof(jump.PlayJumpAnim));
        var dress = leap.Add<HeroMatChanger>(dress => (dress.OriginMat, dress.NewHeroMat) = (new(Shaders.Diffuse, "Plain"), gold));
        leap.CallsOnce(time + 0.4, dress, nameof(dress.ChangedMat));
        leap.CallsOnce(time + 2.6, dress, nameof(dress.RestoreMat));

        ShowSkins();
        ShowFollowers();
        ShowNotes();
    }

    // Shows components that react to the skin of the line. They change the visibility of three signs and a hat.
    private void ShowSkins()
    {
        var time = Leg(nameof(LineOnSelectEvents), nameof(LineChanageEvent), nameof(OnLineChanageItem));
        var signs = course.Put(new SceneObject("Signs"), course.Side(time + 1.6, isLeft: true, 3).Straight);
        // Places the signs at -2, 0 and 2, so the middle one stands over the centre of the post.
        SceneObject[] items = [.. new[] { rose, gold, pale }.Select((paint, i) => signs.Solid("Crystal 6", new(2 * i - 2, 1.4f, 0), new(1.4f), paint))];
        signs.Add<OnLineChanageItem>(shown => (shown.currentLineName, shown.items) = (LineCustomizationNames.Line, [.. items]));
        for (var i = 0; i < items.Length; i++)
        {
            // The lambda captures the loop variable itself. The ids become 0, 1 and 2 because Add
            // runs it at once, before `i` moves on.
            var asks = signs.Part("Asks", default).Add<LineChanageEvent>(asks => asks.currentId = i);
            signs.CallsOnce(time + 0.6 * i + 0.4, asks, nameof(asks.OnLineChanageEvent));
        }

        var post = signs.Solid("Cube", new(0, 0.3f, 0), new(6, 0.3f, 1), dark);
        var hat = post.Part("Hat", new(0, 2.4f, 0));
        hat.Solid("Cone 8", default, Vector3.One, rose);
        signs.Add<LineOnSelectEvents>(worn => worn.lineChanageList = [LineCustomizationNames.Mage])
            .onLineNotChanageThisSelection.Wire(hat.Transform, "IsActive", false);
    }

    private void ShowFollowers()
    {
        var time = Leg(nameof(ObjectFollower), nameof(BackgroundFollowPlayer), nameof(ParticlesDirectionChangedController));
        var lantern = course.Put(new SceneObject("Lantern"), course.On(time).Up(3));
        lantern.Solid("Crystal 8", default, new(0.9f), gold);
        var follower = course.Put(new SceneObject("Follower"), course.On(time))
            .Add<ObjectFollower>(follower => (follower.follower, follower.LerpSpeed, follower.offset) = (lantern.Transform, new(3), new(0, 3, 0)));

        var moon = course.Put(new SceneObject("Moon"), course.Side(time + 1, isLeft: true, 7).Straight);
        moon.Solid("Sphere 16", default, new(3), pale);
        var backdrop = moon.Add<BackgroundFollowPlayer>();
        moon.CallsOnce(time + 0.2, backdrop, nameof(backdrop.StartFollow), nameof(backdrop.Reset));
        moon.CallsOnce(time + 2.8, backdrop, nameof(backdrop.Reset));

        var sparks = Sparks("Wake", gold);
        sparks.SceneObject.Add<ParticlesDirectionChangedController>(static turned => turned.useY = true);
        // Target and parent are set here and not at build time. If there is no line when the cue
        // fires, nothing is attached and the sparks do not play.
        Cue(time, () =>
        {
            if (GameCharacter.Instance is not { } line) return;
            follower.target = line.HeroObject.Transform;
            sparks.SceneObject.SetParent(line.HeroObject.SceneObject, keepWorldPose: false);
            sparks.Play();
        });
        Cue(time + LegTime - 0.2, () =>
        {
            follower.target = null;
            sparks.Stop();
            sparks.SceneObject.SetParent(course.Root);
        });
    }

    // Lets a note of a score turn the line at the end of this leg.
    private void ShowNotes()
    {
        var corner = Leg(nameof(MidiHeroPlayer)) + LegTime;
        // Without this entry Fill would keep the automatic tap at the corner, and the line would
        // get two turns, one from the tap and one from the note.
        taken.Add(corner);
        // Wider for one second on each side of the corner, which leaves room for a turn slightly
        // early or late.
        course.Floor(corner - 1, width: 4);
        // With 480 ticks to a beat and a tempo of 60, one second is 480 ticks. This corner is at
        // 33 seconds, so the note stands at tick 15840. The invariant culture keeps the digits
        // readable for the parser on every system.
        var notes = string.Create(System.Globalization.CultureInfo.InvariantCulture, $"""
            MFile 1 1 480
            MTrk
            0 Meta TrkName "taps"
            {corner * 480:0} On ch=1 n=60 v=100
            960000 Meta TrkEnd
            TrkEnd
            """);
        course.Put(new SceneObject("Notes"), course.On(corner))
            .Add<MidiHeroPlayer>(player => (player.Tempo, player.MidiFile) = (60, new("taps", Encoding.UTF8.GetBytes(notes))));
        course.Floor(corner + 1, width: PathWidth);
    }

    /// <summary>
    /// Builds the particles under the root and leaves them stopped. The caller has to place them
    /// and have something start them.
    /// </summary>
    private ParticleSystem Sparks(string name, Material look) => course.Root.Part(name, default).Add<ParticleSystem>(sparks =>
    {
        sparks.SetLook(Mesh.Shape("Cube"), look);
        sparks.SetEmitter(EmitterShape.Sphere, new(0.5f));
        // At 20 a second and at most 0.9 seconds of life, about 18 exist at once, well below the
        // limit of 60.
        sparks.SetFlow(rate: 20, max: 60);
        sparks.SetStart(lifetime: new(0.5f, 0.9f), speed: new(0.4f, 1), size: new(0.2f, 0.4f));
        sparks.PlaysOnAwake = false;
    });
}
