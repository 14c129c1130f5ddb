/*
 * Draws the trials in which the walrus gets one thing after another in its gap. Each Try method
 * splits its page into pictures with AddPicture, and the bar that ends one picture starts the
 * next, so that they follow without a pause. Within a picture, Pose and Place set the position,
 * scale and layer of a drawing, and Draw or Put fills it. AddRaised, AddOthers and AddFlight hold
 * figures that several pictures share.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The things that the walrus tries in its gap.
internal sealed partial class PlayerGudieCourse
{
    // The cucumber blooms, until the walrus sneezes.
    private void TryTheCucumber(SceneObject page)
    {
        // Each time is used twice, as the end of one picture and the start of the next. The last
        // picture gets no end.
        var (blooms, sneezes) = (course.Bar(8), course.Bar(10));
        var proud = new Pose(AddPicture(page, paints.Yellow, 0, blooms), 0.84f, new(0.5f, 5), -4);
        AddRaised(proud, Walrus.Mood.Calm);
        Draw(proud.SideGap(), proud.Size, cucumber => cucumber.AddCucumber(paints));
        // Wide windows show where the cucumber comes from.
        Draw(Place(proud.Part, 1), 1, vine => vine.AddCucumberVine(paints));

        var blooming = new Pose(AddPicture(page, paints.Snout, blooms, sneezes), 0.84f, new(2.1f, 4), -12);
        AddRaised(blooming, Walrus.Mood.Glad);
        Draw(blooming.SideGap(), blooming.Size, cucumber => cucumber.AddCucumber(paints));
        // The flowers start to grow at the same bar at which this picture replaces the proud one,
        // so the cucumber seems to bloom in place.
        Draw(blooming.At(5).Part("Flowers", new(Walrus.SideGap, 0)).Grows(blooms, 0.3f), blooming.Size, flowers => flowers.AddFlowers(paints));

        var sneezing = new Pose(AddPicture(page, paints.Snout, sneezes), 0.8f, new(2.6f, 3.6f), 16);
        AddRaised(sneezing, Walrus.Mood.Glad);
        // Only the cucumber hangs on this part, so it flies off to the left while the walrus and
        // the spray stay where they are.
        var shot = sneezing.Part.Part("Shot", default).Floats(sneezes, 1.4f, 1, new(-10, 1, 0), Ease.OutCubic);
        Draw(sneezing.At(3), sneezing.Size, spray => spray.AddSpray());
        // Cucumber and flowers are drawn into the same part, so that they share its turn of -80
        // degrees and fly as one.
        Put(shot, 5, 0.9f, -3.4f, 2.4f, -80, cucumber =>
        {
            cucumber.AddCucumber(paints);
            cucumber.AddFlowers(paints);
        });
    }

    /// <summary>
    /// Body and muzzle are drawn apart, on layers 0 and 4, so that callers can put things between
    /// them, such as the spray on layer 3, or beyond them, such as the flowers on layer 5.
    /// </summary>
    private void AddRaised(Pose pose, Walrus.Mood mood)
    {
        Draw(pose.At(0), pose.Size, body => walrus.AddRaised(body, mood));
        Draw(pose.At(4), pose.Size, muzzle => walrus.AddSideMuzzle(muzzle, paints.Snout));
    }

    // Rabbits want the carrot. One of them bites into it, and pulls it out.
    private void TryTheCarrot(SceneObject page)
    {
        var (bites, wins) = (course.Bar(12), course.Bar(14));
        var below = AddPicture(page, paints.Blue, 0, bites);
        // Tower, carrot and muzzle share these values. If one of them used others, the carrot
        // would slip out of the gap.
        const float size = 0.8f, height = 4.9f;
        Put(below, 0, size, 0, height, 0, walrus.AddTower);
        // The carrot takes layer 1, between the tower on 0 and the muzzle on 2, so that it seems
        // to be stuck in the mouth.
        var gap = Place(below, 1, size, 0, height).Part("Gap", new(2.6f, -1.4f, 0), new(0, 0, 16)).Sized(1.25f);
        // The size passed on includes the scale of the part: 1.25 * 0.8 = 1.
        Draw(gap, 1.25f * size, carrot => carrot.AddCarrot(paints));
        Put(below, 2, size, 0, height, 0, walrus.AddTowerMuzzle);
        (float, float)[] rabbits = [(-15.6f, -5.4f), (-10, -6.4f), (-3.8f, -7), (3.9f, -7.2f), (10, -5.4f), (15.8f, -6.4f)];
        foreach (var (i, (x, y)) in rabbits.Index())
        {
            // The two rabbits near the middle, at -3.8 and 3.9, are smaller than the four further
            // out.
            var scale = MathF.Abs(x) < 6 ? 0.6f : 0.9f;
            // Each rabbit starts a sixth of a beat after the one before it, so the hops run along
            // the row as a wave.
            var hops = Place(below, 5, scale, x, y).Part("Hops", default).Floats(i * beat / 6, beat / 2, -1, new(0, 0.6f, 0));
            Draw(hops, scale, rabbit =>
            {
                if (i % 2 == 0) rabbit.AddRabbit(paints);
                else rabbit.AddRabbitBack(paints);
            });
        }

        var hangs = AddPicture(page, paints.Yellow, bites, wins);
        var pose = new Pose(hangs, 0.95f, new(-1.3f, 6), -14);
        Draw(pose.At(0), pose.Size, walrus.AddBroadBody);
        AddFace(pose, Walrus.Mood.Amazed, new(0.35f, -0.4f));
        // Carrot and rabbit both hang on this part, so they sway together.
        var swings = pose.Gap(46).Part("Swings", default).Sways(bites, beat, -1, new(0, 0, 5));
        Draw(swings.Sized(0.8f), 0.76f, carrot => carrot.AddCarrot(paints));
        // The rabbit is a child of the swinging part and not of the scaled carrot, so its size is
        // 0.95 * 0.72, about 0.68, without the 0.8 of the carrot.
        Draw(swings.Part("Bites", new(0.3f, -6, -0.8f), new(0, 0, -32)).Sized(0.72f), 0.68f, rabbit => rabbit.AddHangingRabbit(paints));
        AddOthers(hangs);

        var won = AddPicture(page, paints.Blue, wins);
        var loser = new Pose(won, 0.74f, new(-3, 6.5f), 4);
        Draw(loser.At(0), loser.Size, walrus.AddBroadBody);
        AddFace(loser, Walrus.Mood.Sad, new(0.35f, -0.3f));
        // The carrot now comes with the rabbit, so nothing is drawn in the gap of the loser. The
        // negative size mirrors the rabbit.
        Put(won, 5, -1.1f, 2.2f, 4, 0, rabbit => rabbit.AddRabbit(paints, hasCarrot: true));
        AddOthers(won);
    }

    // Adds rabbits that only wide windows show.
    private void AddOthers(SceneObject picture)
    {
        foreach (var (x, y) in new[] { (-15.8f, 0f), (-10.5f, -2.4f), (11.2f, -2), (16.4f, 0.4f) })
            Put(picture, 5, 1, x, y, 0, rabbit => rabbit.AddRabbit(paints));
    }

    // The icicle freezes the walrus, until a block of ice surrounds it.
    private void TryTheIcicle(SceneObject page)
    {
        // Half bars are allowed: both changes fall in the middle of a bar, two bars apart.
        var (freezes, closes) = (course.Bar(17.5), course.Bar(19.5));
        var glad = new Pose(AddPicture(page, paints.Snout, 0, freezes), 0.66f, new(-0.3f, 5.4f));
        Draw(Place(glad.Part, 0, 1), 1, ice => ice.AddIceFloe(paints));
        // The floe is on layer 0 too, so the small offset in Z keeps the body apart from it.
        Draw(glad.At(0).Part("Body", new(0, 0, -0.3f)), glad.Size, body => walrus.AddBody(body, paints.Skin, 154));
        AddFace(glad, Walrus.Mood.Glad);
        Draw(glad.Gap(12), glad.Size, icicle => icicle.AddIcicle(paints));

        var cold = new Pose(AddPicture(page, paints.Yellow, freezes, closes), 0.76f, new(0, 4.6f));
        Draw(Place(cold.Part, 0, 1, 0, -1), 1, ice => ice.AddIceFloe(paints));
        // Here the body has layer 1, above the floe, and needs no offset. The frost on 2 covers
        // the body but not the muzzle on 4.
        Draw(cold.At(1), cold.Size, body => walrus.AddSide(body, paints.Blue, Walrus.Mood.Amazed));
        Draw(cold.At(2), cold.Size, snow => snow.AddFrost(paints));
        Draw(cold.SideGap(), cold.Size, icicle => icicle.AddIcicle(paints));
        Draw(cold.At(4), cold.Size, muzzle => walrus.AddSideMuzzle(muzzle, paints.Ice));

        var block = new Pose(AddPicture(page, paints.Yellow, closes), 0.54f, new(-0.35f, 3.4f));
        Draw(Place(block.Part, 0), 1, ice => ice.AddIceBlock(paints));
        Draw(block.At(0).Part("Body", new(0, 0, -0.3f)), block.Size, body => walrus.AddBody(body, paints.Blue, 160, hasFeet: false));
        // The face is drawn apart from the body, so it needs the cold colours as well, or it would
        // stay warm on a blue body.
        AddFace(block, Walrus.Mood.Sad, new(0.01f, 0), skin: paints.Blue, snout: paints.Ice);
        Draw(block.Gap(), block.Size, icicle => icicle.AddIcicle(paints));
        AddOthers(block.Part);
    }

    // The firecracker explodes, and blackens the head.
    private void TryTheFirecracker(SceneObject page)
    {
        var (bursts, turns) = (course.Bar(23), course.Bar(25));
        var before = new Pose(AddPicture(page, paints.Snout, 0, bursts), 1.12f, new(-1.8f, 5.4f), 4);
        Draw(before.At(0), before.Size, walrus.AddLyingBody);
        AddFace(before, Walrus.Mood.Amazed, new(0.35f, -0.45f));
        Draw(before.Gap(10), before.Size, drawing => drawing.AddFirecracker(paints));
        // Wide windows show more firecrackers.
        foreach (var (x, turn) in new[] { (9.4f, 6f), (12.6f, 0f), (15.8f, -6f) })
            Put(before.Part, 5, 1.3f, x, -2.6f, 180 + turn, drawing => drawing.AddFirecracker(paints, isLit: false));

        var cloud = AddPicture(page, paints.Yellow, bursts, turns);
        Put(cloud, 0, 1, 0, 5, 0, burst => burst.AddBurst(paints));
        Put(cloud, 1, 0.95f, -0.9f, 4.5f, 0, walrus.AddLyingBody);
        Put(cloud, 2, 0.95f, -0.4f, 4.6f, 0, walrus.AddSinged);
        Put(cloud, 3, 1, -0.4f, 5, 0, smoke => smoke.AddSmoke(paints, paints.Soot));
        // The eyes open at bar 24, halfway through this picture. Until then the head is only
        // black. They need the layer above the smoke, which would cover them otherwise.
        Draw(Place(cloud, 4, 1, -0.4f, 5).Part("Eyes", new(0, 0.8f, 0)).Pops(course.Bar(24), 0.15f), 1, eyes => eyes.AddRoundEyes(paints));

        var after = new Pose(AddPicture(page, paints.Yellow, turns), 0.95f, new(-0.9f, 4.5f), 6);
        Draw(after.At(0), after.Size, walrus.AddLyingBody);
        // Soot replaces both skin and snout, but only in the face: the body keeps its usual
        // colours.
        AddFace(after, Walrus.Mood.Amazed, new(0.01f, 0), paints.Soot, paints.Soot);
        // The puffs grow from 0.3 to 0.8 with their distance from the head, like a trail that
        // spreads.
        foreach (var (x, y, puff) in new[] { (7.4f, 7.6f, 0.3f), (10.4f, 5.8f, 0.5f), (14.6f, 2.6f, 0.8f) })
            Put(after.Part, 3, puff, x, y, 0, smoke => smoke.AddSmoke(paints, paints.Soot));
        Draw(after.Gap(22).Sized(0.85f), after.Size, drawing => drawing.AddBurstFirecracker(paints));
    }

    // A rocket takes off with the walrus.
    private void TryTheRocket(SceneObject page)
    {
        var (starts, falls) = (course.Bar(27), course.Bar(29));
        AddFlight(AddPicture(page, paints.Snout, 0, starts), -0.8f, new(-2.2f, 5.2f), 0, -50, 0);
        // The walrus arrives within 0.5 seconds and begins to drift slowly at 0.9, so the two
        // motions do not overlap. Only the flight hangs on this part; the clouds belong to the sky
        // and stand still, which makes the motion visible.
        var rise = AddSky(paints.Blue, starts, falls).Part("Rises", default).Comes(starts, new(-14, -10, 0), 0.5f, Ease.OutCubic)
            .Floats(starts + 0.9, 6, 1, new(1.2f, 1, 0));
        AddFlight(rise, -0.54f, new(-0.9f, 4.7f), 34, 22, 54);
        // The rocket has little fire left.
        var dive = AddSky(paints.Ice, falls, course.Bar(31)).Part("Dives", default).Floats(falls, 4 * beat, 1, new(-1, -2, 0), Ease.InQuad);
        // The positive size turns the walrus to the left, which matches the dive towards negative
        // X. The fire shrinks from 54 to 9.
        AddFlight(dive, 0.52f, new(-0.3f, 4.4f), 17, 10, 9);

        SceneObject AddSky(Material paint, double from, double to)
        {
            var sky = AddPicture(page, paint, from, to);
            foreach (var (x, y) in new[] { (-13f, 5f), (12.4f, -2) }) Put(sky, 0, 0.9f, x, y, 0, cloud => cloud.AddSmoke(paints, paints.Paper));
            return sky;
        }
    }

    // Adds the walrus with the rocket. With a negative `size`, it flies to the right. `lift` is the angle between the rocket and the walrus, and `fire` is the
    // length of the fire, or 0 if it does not burn.
    private void AddFlight(SceneObject part, float size, Vector2 place, float turn, float lift, float fire)
    {
        // The rocket looks larger in the distance.
        var grown = fire > 0 ? 1.3f : 1;
        if (fire > 0) Draw(Gap(0), size, drawing => drawing.AddFire(paints, fire));
        Draw(Layer(1), size, body => walrus.AddSide(body, paints.Skin, fire > 0 ? Walrus.Mood.Amazed : Walrus.Mood.Calm));
        // Only the rocket is enlarged, not the body. The sign of the size serves to mirror, so the
        // absolute value is passed on: -0.54 with fire gives 1.3 * 0.54, about 0.7.
        Draw(Gap(2).Sized(grown), grown * MathF.Abs(size), drawing => drawing.AddRocket(paints));
        Draw(Layer(3), size, muzzle => walrus.AddSideMuzzle(muzzle, paints.Snout));

        // Fire and rocket both use this pivot at the mouth, so they keep the same angle whatever
        // the lift is.
        SceneObject Gap(int near) => Layer(near).Part("Gap", new(Walrus.SideGap, 0), new(0, 0, -lift));
        SceneObject Layer(int near) => Place(part, near, size, place.X, place.Y, turn);
    }
}
