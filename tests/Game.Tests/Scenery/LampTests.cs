/*
 * Puts small props into a simulated world, runs frames or seconds through Host and compares what a
 * player would see: light intensity, enabled renderers, the material in use, trail lifetime, child
 * positions or texture offset. The lamp tests get their light and its animating component from
 * AddLamp, which has already run one frame; the others build their object in place. Each test
 * follows the same path: call the component, let time pass, then read the state. The waiting times
 * are chosen to fall between two changes, so they depend on the durations of the components.
 */
namespace Segno.Game.Tests;

/// <summary>Tests lamps that fade, blink and flicker, and other blinking objects beside a road.</summary>
public class LampTests : GameTest
{
    [Theory]
    [InlineData(0.7f)]
    [InlineData(1.33f)]
    public void ALampFadesInStepsAndFindsBack(float to)
    {
        var (lamp, fade) = AddLamp<LightAnimator>();
        fade.AnimateLight(to);
        Host.Step();
        // One frame may cover only a part of the way. The full way is 0.3 for 0.7 and 0.33 for
        // 1.33, both above the limit of 0.25, so a jump straight to the goal fails.
        Assert.InRange(MathF.Abs(lamp.Intensity - 1), 0.05f, 0.25f);
        Host.RunFor(0.3f);
        Assert.Equal(to, lamp.Intensity);
        // This fade is cut off after three frames. The three frames after the reset would show a
        // fade that still pulls the lamp towards 5.
        fade.AnimateLight(5);
        Host.Step(3);
        fade.ResetLight();
        Host.Step(3);
        Assert.Equal(1, lamp.Intensity);
    }

    [Fact]
    public void ABadContactBlinksAgainAndAgain()
    {
        var (lamp, blink) = AddLamp<lightBlink>();
        blink.StartQuickBlink();
        Host.RunFor(0.8f);
        // A quick blink ends by itself, with the lamp back at its full intensity of 6.
        Assert.Equal(6, lamp.Intensity, 0.01f);

        blink.rndAddition = 0.5f;
        blink.StartConstantBlinking();
        Host.RunFor(0.4f);
        // Constant blinking starts with a pause: 0.4 s after the call the lamp still has its full
        // intensity.
        Assert.Equal(6, lamp.Intensity, 0.01f);
        var bursts = 0;
        var wasDim = false;
        for (var i = 0; i < 600; i++)
        {
            Host.Step();
            var isDim = lamp.Intensity < 3;
            // Counts each fall below half of 6 once, however many frames the lamp stays dim. Three
            // quick dips with light between them count as three.
            if (isDim && !wasDim) bursts++;
            wasDim = isDim;
        }

        // The lamp blinks two or three times every 0.9 to 3.1 s.
        Assert.InRange(bursts, 5, 35);
    }

    [Fact]
    public void ARestlessLampStaysBetweenItsBounds()
    {
        var (lamp, _) = AddLamp<LightFlickering>();
        var seen = new List<float>();
        for (var i = 0; i < 30; i++)
        {
            Host.RunFor(0.2f);
            seen.Add(lamp.Intensity);
        }

        // Both ends are checked from both sides. A lamp that stood still at 7 would keep within
        // the bounds but fail here, because its lowest and highest values must come near 5.9 and
        // 8.1.
        Assert.InRange(seen.Min(), 5.7f, 6.1f);
        Assert.InRange(seen.Max(), 7.9f, 8.3f);
    }

    [Fact]
    public void PoliceLightsAlternateUntilTheyAreSwitchedOff()
    {
        var car = World.Add(new SceneObject("Car"));
        List<MeshRenderer> lamps = [.. Enumerable.Range(0, 4).Select(_ => car.Part("Lamp", default).Add<MeshRenderer>())];
        var lights = car.Add<PoliceLights>(lights => lights.lights = lamps);
        lights.PlayLights(false);
        // Switching off lights that never ran leaves all four lamps enabled.
        Assert.Equal([true, true, true, true], States());
        lights.PlayLights(true);
        // The first change happens within the call, before any frame: the first half of the list
        // goes dark.
        Assert.Equal([false, false, true, true], States());
        Host.RunFor(0.25f);
        Assert.Equal([true, true, false, false], States());
        lights.PlayLights(false);
        Host.RunFor(1);
        // Switching off freezes the pattern of that moment; it does not enable all four lamps
        // again.
        Assert.Equal([true, true, false, false], States());

        // A second `PlayLights(true)` runs in parallel with the first one. A single `PlayLights(false)` ends both.
        lights.PlayLights(true);
        Host.RunFor(0.1);
        lights.PlayLights(true);
        Host.RunFor(0.15);
        Assert.Equal([true, true, false, false], States());
        // Now 0.35 s have passed since the first start and 0.25 s since the second, so both
        // sequences are well under way when they are stopped.
        Host.RunFor(0.1);
        lights.PlayLights(false);
        var last = States();
        Host.RunFor(1);
        Assert.Equal(last, States());

        // Builds a new array at each call, so a stored result such as `last` stays as it was while
        // the lamps change.
        bool[] States() => [.. lamps.Select(static lamp => lamp.IsEnabled)];
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void SignsChangeTheirMaterialSoOften(int times, bool isSecond)
    {
        var sign = World.Add(new SceneObject("Sign"));
        var (dark, lit, tube) = (new Material(Shaders.Unlit, "Dark"), new Material(Shaders.Unlit, "Lit"), sign.Add<MeshRenderer>());
        var blink = sign.Add<ObjBlink>(blink =>
        {
            blink.loopsNr = times;
            blink.frstMat = dark;
            blink.SecMat = lit;
            blink.objToBlink = [tube];
        });
        Host.Step();
        Assert.Same(dark, tube.SharedMaterial);
        blink.ForceTrigger();
        // The trigger shows the second material at once, and this already counts as the first
        // change.
        Assert.Same(lit, tube.SharedMaterial);
        Host.RunFor(1);
        // An odd number of changes ends on the second material: 3 gives lit, dark, lit, while 4
        // gives lit, dark, lit, dark.
        Assert.Same(isSecond ? lit : dark, tube.SharedMaterial);
        blink.ResetAnimation();
        Assert.Same(dark, tube.SharedMaterial);
    }

    [Fact]
    public void ATrailIsWholeAndGoneInTurn()
    {
        var car = World.Add(new SceneObject("Car"));
        var trail = car.Add<TrailRenderer>(static trail => trail.Lifetime = 1.5f);
        var blink = car.Add<TrafficLight>();
        Host.Step();
        Assert.Equal(1.5f, trail.Lifetime);
        Host.RunFor(0.45f);
        // The trail vanishes through a lifetime of 0, so the component has to keep the 1.5 set
        // above to be able to give it back.
        Assert.Equal(0, trail.Lifetime);
        Host.RunFor(0.4f);
        Assert.Equal(1.5f, trail.Lifetime);
        // Stopped while the trail is whole. A blink that went on would have about two further
        // changes in the next second.
        blink.StopLights();
        Host.RunFor(1);
        Assert.Equal(1.5f, trail.Lifetime);
    }

    [Fact]
    public void TheAverageTrackLiesBetweenTheOthers()
    {
        // The object stays inactive while its tracks are added, so the analyzer finds both of them
        // when it is activated.
        var tracks = World.Add(new SceneObject("Tracks") { IsActive = false });
        tracks.Add<TrackAnalyzer>();
        // The points lie at (0, 0, 0) and (6, 0, 6) in the world, because each adds its own z to
        // the x of its track. Their average is (3, 0, 3).
        foreach (var x in new[] { 0, 6 }) tracks.Part("Track", new(x, 0, 0)).Part("Point", new(0, 0, x));
        for (var i = 0; i < 2; i++)
        {
            tracks.IsActive = true;
            // Two tracks and one average. The second activation must not leave a fourth child
            // behind, nor count the old average as a track.
            Assert.Equal(3, tracks.Children.Count);
            Assert.Equal(("AvarageTrack", new Vector3(3, 0, 3)), (tracks.Children[2].Name, tracks.Children[2].Children[0].Transform.Position));
            tracks.IsActive = false;
        }
    }

    [Fact]
    public void RoadMarksStreamOverAndOver()
    {
        var road = World.Add(new SceneObject("Road"));
        var marks = new Material(Shaders.Unlit, "Marks");
        // The marks are the third material of the surface, and the stream has to find them there
        // without being told.
        road.Add<MeshRenderer>(surface => (surface.Mesh, surface.SharedMaterials) = (Mesh.Shape("Plane"), [new(Shaders.Unlit), new(Shaders.Unlit), marks]));
        var stream = road.Add<UVanim>(static stream =>
        {
            stream.initOffset = new(0, 1);
            stream.EndOffset = new(0, 3);
            stream.duration = 1;
        });
        // Placing the start offset works without a level.
        stream.Init(null!);
        Assert.Equal(new(0, 1), marks.TextureOffset);
        stream.ForceTrigger();
        Host.RunFor(0.5f);
        // Half of the duration covers half of the way from 1 to 3.
        Assert.Equal(2, marks.TextureOffset.Y, 0.1f);
        Host.RunFor(1);
        // After 1.5 s the offset is in the middle again, which shows the repetition; a single pass
        // would rest at 3.
        Assert.Equal(2, marks.TextureOffset.Y, 0.1f);
        stream.SetToStartPos(false);
        // Two frames are enough to show a stream that still runs after it was put back.
        Host.Step(2);
        Assert.Equal(new(0, 1), marks.TextureOffset);
    }

    /// <summary>
    /// Adds the light before the component, so both are on the object when the component first
    /// runs. The frame before the return lets it set its resting intensity, which the tests take
    /// for granted.
    /// </summary>
    private (Light Lamp, T Switch) AddLamp<T>() where T : Component, new()
    {
        var lamp = World.Add(new SceneObject("Lamp"));
        var light = lamp.Add<Light>(static light => light.Kind = LightKind.Point);
        var made = lamp.Add<T>();
        Host.Step();
        return (light, made);
    }
}
