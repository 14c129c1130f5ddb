using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The moon moves into the empty antlers, and catches the cold.
internal sealed partial class MountainsCourse
{
    private void MoveTheMoonIn()
    {
        LetTheMoonRise();
        LiftTheMoon();
        CarryTheMoon();
        FreezeTheMoon();
        SlipOnTheLake();
        PassTheColdOn();
    }

    // The elk rears up, and sneezes the moon out of the sky.
    private void LetTheMoonRise()
    {
        const float size = 0.94f;
        var (from, to) = (course.Bar(36.75), course.Bar(38.5));
        var scene = GoAhead(from, to, 50);
        paints.Moonlight.Add(scene.Part("Rises", new(-7, 32, 4)).Rises(course.Bar(37), new(0, -16, 0), 0.2f), 28.6f);
        scene.Glow(new(0, 0.4f, -20), 80, paints.North, new(0.5f, 0.46f, 0.3f), tilt: 90);
        scene.Part("Blast", new(-1, 24, -4)).Grows(course.Bar(37), 0.2f).Scaled(0.19f).Take(CutBlast());
        var elk = paints.Elk.Build(2 * course.Beat, 0, mood: ElkMood.Strained);
        paints.Elk.OpenMouth(HeadOf(elk));
        scene.Part("Elk", new(17.4f, 0, -6), new(0, 76, 0)).Scaled(size).Take(GreatElk.RearUp(elk.Within(from, to), 44));
    }

    // The moon sits down on the antlers. It is so heavy that the elk's legs slide apart.
    private void LiftTheMoon()
    {
        const float width = 35;
        var (from, sits, to) = (course.Bar(38.5), course.Bar(39), course.Bar(40));
        var scene = GoAhead(from, to, 50);
        var elk = paints.Elk.Build(2 * course.Beat, 0, sits, ElkMood.Afraid);
        scene.Part("Sinks", default).Floats(sits, 0.2f, 1, new(0, -8.2f, 0), Ease.OutBack).Take(elk.Within(from, to));
        paints.Moonlight.Add(scene.Part("Moon", new(0, 13.4f + width / 2, 2)).Rises(sits, new(0, 12, 0), 0.2f), width);
    }

    // The elk carries the moon, and lies down to sleep with it. Some of the houses stand on its back.
    private void CarryTheMoon()
    {
        const float larger = 1.36f;
        var (from, lies, to) = (course.Bar(40), course.Bar(40.25), course.Bar(42.5));
        var elk = paints.Elk.Build(2 * course.Beat, 0, mood: ElkMood.Asleep);
        // The player sees the antlers from the front, although the elk looks aside. The moon lies between them like an egg in a nest.
        var antlers = HeadOf(elk).Child("Antlers")!;
        antlers.Transform.LocalEulerAngles = new(0, -50, 0);
        paints.Moonlight.Add(antlers.Part("Moon", new(0, 13, 1.4f)), 12);
        var scene = GoAhead(from, to, 50);
        var back = scene.Part("Back", new(12, 0, 8), new(0, 14, 0)).Comes(lies, new(0, -20, 0), 0.2f);
        paints.Elk.AddWool(back.Part("Side", default, new(0, 90, 0)), "0,3 5,9 20,4 7,11 45,3 6,9 75,4 7,12 115,1 6,9");
        foreach (var (aside, up, width) in new[] { (13, 12.6f, 4.6f), (24, 13.4f, 6), (37, 11.6f, 4.8f), (51, 11, 6.4f), (66, 13.6f, 5.2f), (82, 14, 6) })
            AddHut(back.Part("Hut", new(aside, up, 0)), width);
        scene.Part("Lies down", default).Floats(lies, 0.2f, 1, new(0, -11.6f * larger, 0))
            .Part("Comes closer", default).Swells(lies, 0.2f, 1, new(larger)).Part("Side", default, new(0, 50, 0)).Take(elk.Within(from, to));
    }

    // Without a scarf, the moon freezes. It shivers, and the elk looks up at it.
    private void FreezeTheMoon()
    {
        const float size = 1.8f;
        var scene = GoAhead(course.Bar(42.5), course.Bar(44.25), 50);
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 16.6f, 0)), size, ElkMood.Afraid);
        GreatElk.Look(head, new(0, 0.8f), course.Bar(44.25));
        var moon = SetTheMoon(head);
        paints.Moonlight.Freeze(moon, course.Bar(43));
        moon.Sways(course.Bar(43), course.Beat / 4, 20, new(0, 0, 2.5f));
    }

    // The elk carries the moon over the frozen lake. It slips, and the moon sits on the cold ice.
    private void SlipOnTheLake()
    {
        const float size = 1.04f, width = 17;
        var (from, slips, to) = (course.Bar(44.25), course.Bar(45), course.Bar(46));
        var carrier = paints.Elk.Build(course.Beat, 14);
        paints.Moonlight.Freeze(SetTheMoon(HeadOf(carrier), yaw: 30), 0);
        GoAhead(from, slips, 50).Part("Side", default, new(0, -30, 0)).Scaled(size).Take(carrier.Within(from, slips));
        var scene = GoAhead(slips, to, 50);
        var elk = paints.Elk.Build(2 * course.Beat, 0, slips, ElkMood.Afraid);
        GreatElk.Look(HeadOf(elk), new(-0.5f, -0.2f), to);
        scene.Part("Elk", new(15.6f, -8, 2), new(0, 20, 0)).Scaled(size).Take(elk.Within(slips, to));
        var moon = paints.Moonlight.Add(scene.Part("Moon", new(-3, width / 2 + 2, -12)).Rises(slips, new(6, 22, 0), 0.3f, Ease.OutBounce), width);
        paints.Moonlight.Freeze(moon, 0);
        moon.Sways(slips, course.Beat / 4, 16, new(0, 0, 3));
    }

    // The last picture, behind the finish: the frozen moon lies in the snow. The elk wraps it in its scarf, and lifts it up. Then the moon has a red nose.
    private void PassTheColdOn()
    {
        // `ahead` is the distance from the finish to the elk in world units.
        const float ahead = 37, size = 1.5f, width = 18;
        var (gift, lifts) = (course.Bar(47), course.Bar(48));
        var square = course.On(course.Song.End).Straight.Moved(0, ahead).Up(-Depth);
        var scene = course.Root.Part("Elk at the end", square.Place).Comes(course.Bar(46), new(0, -2, 0), 0.2f);
        scene.Add<Landmark>();
        GrowVillageFirs(scene, course.Bar(46), (-32, 26), (34, 30), (-52, 36), (56, 38), (-74, 30), (80, 32));
        var neck = scene.Part("Neck", new(0, 8 * size, 0)).Rises(lifts, new(11, 2, 0), 0.2f).Part("Turn", default).Unfolds(lifts, new(0, 34, 0), 0.2f);
        var head = paints.Elk.AddHead(neck, size, ElkMood.Awake, hasScarf: false);
        GreatElk.Look(head, new(-0.5f, 0.1f), lifts);
        paints.Elk.AddScarf(head.Part("Scarf", default).Leaves(gift - 0.2, new(0, 6, 0), 0.2f));
        var moon = paints.Moonlight.Add(scene.Part("Moon", new(0, 12.8f * size + width / 2, 0)).Rises(lifts, new(-8.4f, -15.6f, -6), 0.2f)
            .Part("Grows", default).Stretches(lifts, new(0.8f), 0.2f, Ease.OutBack), width);
        foreach (var cold in paints.Moonlight.Freeze(moon, 0)) cold.Leaves(lifts - 0.2, new(0, 0.4f, 0), 0.2f);
        paints.Moonlight.Wrap(moon.Part("Scarf", default).Grows(gift, 0.2f), paints.Elk);
        paints.Moonlight.CatchACold(moon, course.Song.End);
    }

    private static SceneObject HeadOf(SceneObject elk) => elk.Child("Body")!.Child("Neck")!.Child("Head")!;

    // Puts the moon between the antlers of a head. If the elk looks aside, `yaw` turns the moon back to the player, and an antler must not hide it.
    private SceneObject SetTheMoon(SceneObject head, float yaw = 0)
    {
        const float width = 10.4f;
        return paints.Moonlight.Add(head.Part("Moon", new(0, 4.8f + width / 2, 0), new(0, yaw, 0)).Part("In front", new(0, 0, -0.14f * MathF.Abs(yaw))), width);
    }
}
