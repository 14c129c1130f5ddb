using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Both great dragons: the golden one, which belongs to the dance, and the porcelain one, which belongs to the march.
internal sealed partial class ChinaCourse
{
    // The height below which the water hides a dragon. Its fins and its head are higher than the middle of its body.
    private const float Hidden = -Depth - 4;

    private void RaiseDragons()
    {
        // The fog begins farther away than usual, so that the dragons keep their colours.
        course.Put(Moods.Fog(course.Phrase(4) - 1, 76, 108), course.On(course.Phrase(4) - 1));
        course.Put(Moods.Fog(course.Phrase(5), 50, 130), course.On(course.Phrase(5)));
        var beside = BesideTheLine();
        var contest = PushAlong(beside);
        HoldBetween(contest, course.Bar(20.4), course.Bar(25.9));
        HoldBetween(beside.Part("Turned", default, new(0, FeastView, 0)), course.Bar(41.4), course.Bar(43.1));

        var greets = Greet(beside);
        var rises = RiseBeforeTheMoon(beside);
        var leaps = new[] { LeapOver(27.2, true), LeapOver(28.3, false), LeapOver(29.18, true) };
        var crosses = FlyAcross(beside);
        LeadWithThePearl([greets, rises, .. leaps, crosses]);
        BuildDragon(paints.Golden, "dulcimer", [course.Bar(25), course.Bar(42)],
            [greets, WatchTheBridge(), Contend(contest, true), leaps[0], leaps[2], Weave(true), LookBack(), Meet(beside, true), LiftTheRoad(true)]);
        BuildDragon(paints.Porcelain, "shawm", [course.Bar(24), course.Bar(38.5)],
            [Peek(beside), rises, Contend(contest, false), leaps[1], Weave(false), crosses, Meet(beside, false), LiftTheRoad(false)]);
    }

    /// <param name="voice">The voice of the song to which the dragon opens its mouth.</param>
    /// <param name="roars">The times at which the dragon spits sparks.</param>
    private void BuildDragon(DragonLook look, string voice, double[] roars, List<SerpentWay> ways)
    {
        const int beatsBetween = 7;
        // The dragons do not blink at the same time.
        var first = look == paints.Golden ? 1 : 1 + beat;
        double[] blinks = [.. course.Beats(first, course.Song.End + 6, beatsBetween)];
        GreatDragon.Build(ways, roars, look, paints, course.Song.Played(voice), blinks).SetParent(course.Root);
    }

    // Adds a splash, and rings that spread over the water.
    private void Plunge(SceneObject from, double time, Vector3 place)
    {
        var splash = from.Part("Splash", place);
        var drops = splash.Part("Drops", default, new(-90, 0, 0)).Add<ParticleSystem>(drops =>
        {
            drops.SetLook(Mesh.Shape("Crystal 4"), paints.Wave);
            drops.SetEmitter(EmitterShape.Cone, new(2.4f));
            drops.PlaysOnAwake = false;
            drops.IsLooping = false;
            drops.Duration = 0.6f;
            drops.SetFlow(rate: 90, max: 60);
            drops.SetStart(lifetime: new(0.7f, 1.3f), speed: new(7, 16), size: new(0.4f, 1.1f));
            drops.Gravity = 20;
            drops.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -1.6f, 0)]);
        });
        splash.CallsOnce(time, drops, nameof(drops.Play));
        for (var i = 0; i < 3; i++)
            splash.Part("Sinks", new(0, 0.1f, 0)).Leaves(time + 1.9 + 0.3 * i, new(0, -1, 0), 0.5f)
                .Part("Ring", default).Grows(time + 0.3 * i, 2.2f, Ease.OutCubic)
                .Solid("Torus 32", default, new(16 - 4 * i, 0.1f, 16 - 4 * i), paints.Wave);
    }

    // Returns an object on the water that accompanies the line.
    private SceneObject BesideTheLine()
    {
        var beside = new SceneObject("Beside the line", course.Root);
        beside.Transform.LocalPosition = new(0, -Depth, 0);
        beside.Add<LineCompanion>(static goes =>
        {
            goes.LerpSpeed = new(2, 60, 60);
            goes.KeepsHeight = true;
        });
        return beside;
    }

    // Returns a path for a dragon. `marks` are the times at which its head reaches a place, by the number of the place.
    private static SerpentWay Way(SceneObject from, (double Time, float Head)[] marks, params Vector3[] places) =>
        from.Part("Way", default).Add<SerpentWay>(way =>
        {
            way.times = [.. marks.Select(static mark => (float)mark.Time)];
            way.heads = [.. marks.Select(static mark => mark.Head)];
            way.places = places;
            way.isUpright = true;
            way.lowest = Hidden;
        });

    // Makes waves run through the body.
    private static SerpentWay Swelling(SerpentWay way, float height, float length, float seconds)
    {
        way.swell = height;
        way.swellLength = length;
        way.swellTime = seconds;
        return way;
    }
}
