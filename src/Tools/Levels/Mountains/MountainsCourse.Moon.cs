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

    // The elk looks at the moon, which is larger than itself.
    private void LetTheMoonRise()
    {
        var (from, to) = (course.Bar(36.75), course.Bar(38.5));
        var scene = GoAhead(from, to, 50);
        paints.Moonlight.Add(scene.Part("Rises", new(0, 24, 7)).Rises(course.Bar(37), new(0, -16, 0), 0.2f), 46, hasFace: false);
        scene.Glow(new(0, 0.4f, -20), 80, paints.North, new(0.5f, 0.46f, 0.3f), tilt: 90);
        var elk = paints.Elk.Build(2 * course.Beat, 0);
        scene.Part("Elk", new(0, 0, -6), new(0, 200, 0)).Scaled(0.9f).Take(elk.Within(from, to));
    }

    // The moon sits down on the antlers. It is so heavy that the elk's legs slide apart.
    private void LiftTheMoon()
    {
        const float width = 33;
        var (from, sits, to) = (course.Bar(38.5), course.Bar(39), course.Bar(40));
        var scene = GoAhead(from, to, 50);
        var elk = paints.Elk.Build(2 * course.Beat, 0, sits, ElkMood.Strained);
        scene.Part("Sinks", default).Floats(sits, 0.2f, 1, new(0, -3.4f, 0), Ease.OutBack).Scaled(0.8f).Take(elk.Within(from, to));
        paints.Moonlight.Add(scene.Part("Moon", new(0, 23 + width / 2, 2)).Rises(sits, new(0, 12, 0), 0.2f), width);
    }

    // The elk carries the moon, and lies down to sleep with it. Some of the houses stand on its back.
    private void CarryTheMoon()
    {
        const float larger = 1.36f;
        var (from, lies, to) = (course.Bar(40), course.Bar(40.25), course.Bar(42.5));
        var elk = paints.Elk.Build(2 * course.Beat, 0, mood: ElkMood.Asleep);
        SetTheMoon(HeadOf(elk), yaw: -50);
        var scene = GoAhead(from, to, 50);
        var back = scene.Part("Back", new(12, 0, 8), new(0, 14, 0)).Comes(lies, new(0, -20, 0), 0.2f);
        paints.Elk.AddWool(back.Part("Side", default, new(0, 90, 0)), "0,3 5,9 20,4 7,11 45,3 6,9 75,4 7,12 115,1 6,9");
        foreach (var (aside, up, width) in new[] { (13, 12.6f, 4.6f), (24, 13.4f, 6), (37, 11.6f, 4.8f), (51, 11, 6.4f), (66, 13.6f, 5.2f), (82, 14, 6) })
            AddHut(back.Part("Hut", new(aside, up, 0)), width);
        scene.Part("Lies down", default).Floats(lies, 0.2f, 1, new(0, -11.6f * larger, 0))
            .Part("Comes closer", default).Swells(lies, 0.2f, 1, new(larger)).Part("Side", default, new(0, 50, 0)).Take(elk.Within(from, to));
    }

    // Without a scarf, the moon freezes. It shivers.
    private void FreezeTheMoon()
    {
        const float size = 3.4f;
        var scene = GoAhead(course.Bar(42.5), course.Bar(44.25), 50);
        var moon = SetTheMoon(paints.Elk.AddHead(scene.Part("Neck", new(0, -8, 0)), size));
        paints.Moonlight.Freeze(moon, course.Bar(43));
        moon.Sways(course.Bar(43), course.Beat / 4, 20, new(0, 0, 2.5f));
    }

    // The elk slips on the frozen lake, and loses the moon.
    private void SlipOnTheLake()
    {
        const float size = 1.04f;
        var (from, to) = (course.Bar(44.25), course.Bar(46));
        var elk = paints.Elk.Build(course.Beat, 14, course.Bar(45));
        var moon = HeadOf(elk).Part("Falls", default).Floats(course.Bar(45), 0.3f, 1, new(-4, -1, -3)).Ticks(course.Bar(45), 0.3f, 1, new(0, 0, 30));
        paints.Moonlight.Freeze(SetTheMoon(moon, yaw: 30), 0);
        GoAhead(from, to, 50).Part("Sinks", default).Floats(course.Bar(45), 0.3f, 1, new(0, -3.2f * size, 0), Ease.OutBounce)
            .Part("Side", default, new(0, -30, 0)).Scaled(size).Take(elk.Within(from, to));
    }

    // The last picture, behind the finish: the frozen moon lies in the snow. The elk lifts it up and gives it the scarf. Then the moon has a red nose.
    private void PassTheColdOn()
    {
        // `ahead` is the distance from the finish to the elk in world units.
        const float ahead = 37, size = 1.5f;
        var gift = course.Bar(48);
        var square = course.On(course.Song.End).Straight.Moved(0, ahead).Up(-Depth);
        var scene = course.Root.Part("Elk at the end", square.Place).Comes(course.Bar(46), new(0, -2, 0), 0.2f);
        scene.Add<Landmark>();
        GrowVillageFirs(scene, course.Bar(46), (-32, 26), (34, 30), (-52, 36), (56, 38), (-74, 30), (80, 32));
        var head = paints.Elk.AddHead(scene.Part("Neck", new(0, 8 * size, 0)), size, ElkMood.Awake, hasScarf: false);
        paints.Elk.AddScarf(head.Part("Scarf", default).Leaves(gift - 0.2, new(0, 6, 0), 0.2f));
        var moon = SetTheMoon(head.Part("Lifts the moon", default).Rises(gift - 0.2, new(-6.8f, -11, -3), 0.2f)
            .Part("Grows", default).Stretches(gift - 0.2, new(0.66f), 0.2f, Ease.OutBack), width: 12);
        foreach (var cold in paints.Moonlight.Freeze(moon, 0)) cold.Leaves(gift - 0.2, new(0, 0.4f, 0), 0.2f);
        paints.Moonlight.Wrap(moon.Part("Scarf", default).Grows(gift, 0.2f), paints.Elk);
        paints.Moonlight.CatchACold(moon, course.Song.End);
    }

    private static SceneObject HeadOf(SceneObject elk) => elk.Child("Body")!.Child("Neck")!.Child("Head")!;

    // Puts the moon between the antlers of a head. If the elk looks aside, `yaw` turns the moon back to the player, and an antler must not hide it.
    private SceneObject SetTheMoon(SceneObject head, float yaw = 0, float width = 10.4f) =>
        paints.Moonlight.Add(head.Part("Moon", new(0, 4.8f + width / 2, 0), new(0, yaw, 0)).Part("In front", new(0, 0, -0.14f * MathF.Abs(yaw))), width);
}
