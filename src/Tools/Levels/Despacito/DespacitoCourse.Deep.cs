using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sea floor: a reef, the drop behind it, and the column of water that lifts the line out of the sea.
internal sealed partial class DespacitoCourse
{
    // Adds loudspeakers, plants and fish under water, and the effects of the dive.
    private void AddSunkenThings()
    {
        LetTheOctopusDrum();
        GrowTheReef();
        EdgeTheReef();
        DullTheSong();
        foreach (var (i, time) in course.Beats(dives - 1.5, surfaces - 1.5, every: 0.5).Index())
        {
            var isLeft = i % 2 == 0;
            // The whale swims below the path.
            var nearest = EnterDepth(time + 2);
            switch (i % 4)
            {
                case 0:
                    var tower = Beach.Tower(Around(time), 2, 2.6f, i % 8 == 0 ? paint.Hut : paint.OtherHut);
                    tower.Transform.LocalEulerAngles = new(0, 0, i % 8 == 0 ? 7 : -9);
                    // The tower rises when the line dives, and sinks before the line surfaces. At other times, it would stick out of the sea.
                    var (sunken, away) = (new SceneObject("Sunken tower"), new Vector3(0, -9, 0));
                    sunken.Part("Rise", default).Rises(dives - 0.4, away, 0.8f, Ease.OutSine)
                        .Part("Sink", default).Leaves(surfaces - 1, away, 0.9f).Take(tower);
                    course.PutFree(sunken, time + 2, isLeft, 2.2f, 7, nearest + 1.2f, farthest: 24);
                    break;
                case 1 or 3:
                    var coral = Woods.Bare(i, 0, 2.4f + Any(i, 30), i % 3 == 0 ? paint.Cream : paint.Coral);
                    coral.Add<StaticObjectsContainer>();
                    course.PutFree(coral, time + 2, isLeft, 1.1f, 2, nearest + 0.6f, 24);
                    break;
                default: course.PutFree(Woods.Grass(i, beat, 3.2f, paint.Palm), time + 2, isLeft, 0.9f, 2.6f, nearest + 0.6f, 24); break;
            }

            if (i % 3 == 0) course.PutFree(Beach.Shoal(6, 2.6f, 1.3f, isLeft ? 70 : -70, paint.Coral), time + 2, !isLeft, 2.6f, 0.6f, nearest + 0.8f, 24);
        }

        course.Depth = Depth;

        var dive = new SceneObject("Dive", course.Root);
        Waterline.Pass(dive, dives - 0.1, true, paint);
        Waterline.Pass(dive, surfaces - 0.2, false, paint);
        var view = dive.Part("View", default);
        view.Add<UnderwaterEffect>(static water =>
        {
            water.m_UnderwaterShader = Shaders.Underwater;
            water.m_BlendColor = Palette.Read("#1472B4");
            water.m_UnderwaterColorFade = 0.06f;
        });
        // The effect lasts only a moment, as if the player's eyes got used to the water.
        dive.SwitchesOn(view, dives - 0.15, dives + 0.45);
        course.Put(Moods.Fog(dives - 0.4, 42, 96, 0.5f), course.On(dives));
        // In the dark, the fog also hides the road above.
        course.Put(Moods.Fog(course.Bar(18) - 0.3, 48, 74, 0.6f), course.On(course.Bar(18)));
        course.Put(Moods.Fog(surfaces - 0.9, DespacitoLevel.Air.From, DespacitoLevel.Air.To, 0.5f), course.On(surfaces));

        var drops = dive.Part("Drops", default);
        drops.Part("Lead", default).Add<WaterDropletsCamera>();
        drops.Part("Bubbles", new(0, -2, 8)).Add<ParticleSystem>(bubbles =>
        {
            bubbles.SetLook(Mesh.Shape("Ripple 10"), paint.Cream);
            bubbles.SetEmitter(EmitterShape.Box, new(22, 2, 34));
            bubbles.SetFlow(rate: 16, max: 60);
            bubbles.SetStart(lifetime: new(2, 3), speed: new(0, 0), size: new(0.3f, 0.8f));
            bubbles.Velocity = new(0, 4.5f, 0);
            bubbles.Flutter = 0.4f;
        });
        dive.SwitchesOn(drops, dives - 0.15, surfaces - 0.7);

        // Air bubbles rise from the line under water.
        var breath = dive.Part("Breath", default);
        breath.Add<fallowObj>();
        var bubbles = breath.Part("Bubbles", new(0, 0.6f, 0)).Add<ParticleSystem>(bubbles =>
        {
            bubbles.SetLook(Mesh.Shape("Ripple 10"), paint.Cream);
            bubbles.Shape = EmitterShape.Sphere;
            bubbles.PlaysOnAwake = false;
            bubbles.SetFlow(rate: 16, max: 40);
            bubbles.SetStart(lifetime: new(1, 1.8f), speed: new(0, 0.4f), size: new(0.3f, 0.7f));
            bubbles.Velocity = new(0, 5, 0);
            bubbles.Flutter = 0.5f;
        });
        dive.Calls(dives + 0.2, bubbles, nameof(bubbles.Play), nameof(bubbles.Clear));
        dive.Calls(surfaces - 1, bubbles, nameof(bubbles.Stop), nameof(bubbles.Stop));
    }

    // An octopus drums on a sunken loudspeaker.
    private void LetTheOctopusDrum()
    {
        const float size = 1.7f;
        var spot = course.On(course.Bar(17.3)).Straight.Moved(15, 3).Up(-Trench);
        course.KeepFree(spot.Place, 12, spot.Time);
        double[] strikes = [.. course.Song.Notes("kick", falls, blows)];
        var piece = new SceneObject("Drummer");
        var tower = Beach.Tower(Around(spot.Time), 1, 5, paint.Hut);
        piece.Part("Leans", new(-4.5f, 0, -4), new(0, 20, 7)).Take(tower);
        var player = piece.Part("Player", new(0, 1, 0), new(0, 14, 0));
        player.Transform.LocalScale = new(size);
        player.Take(Octopus.Build(dives, Heard(dives, surfaces), strikes, beat, paint));
        course.Put(piece, spot);
    }

    // The song is quieter while the line is under water.
    private void DullTheSong()
    {
        const float dull = 0.6f, seconds = 0.5f;
        foreach (var (time, volume) in new[] { (dives, dull), (surfaces + 0.8, 1) })
        {
            var border = new SceneObject("Ears");
            border.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 1, 0), size: new(8, 6, 0.5f)));
            border.Add<SoundFadeAnim>(fade =>
            {
                fade.FadeTime = seconds;
                fade.Volume = volume;
            });
            course.Put(border, course.On(time));
        }
    }

    // Sets the depth of the sea floor at a time. Returns how much farther away from the path objects stand there.
    private float EnterDepth(double time)
    {
        var isBehindReef = time > falls;
        course.Depth = isBehindReef ? Trench : Abyss;
        return isBehindReef ? 9 : 0;
    }

    // A row of corals grows on the edge off which the line falls.
    private void EdgeTheReef()
    {
        const float free = 4, apart = 4.2f;
        var spot = course.On(falls).Straight;
        var piece = new SceneObject("Edge of the reef");
        for (var i = -18; i <= 18; i++)
        {
            var (aside, size) = (apart * i + 1.6f * Any(i, 150), 2.6f + 1.8f * Any(i, 151));
            if (MathF.Abs(aside) < free) continue;
            var rock = piece.Part("Rock", new(aside, 0, 1.5f * Any(i, 152)), new(0, 90 * Any(i, 153), 0));
            rock.Solid("Facets 9", default, new Vector3(1.5f, 0.9f, 1.2f) * size, i % 3 == 0 ? paint.Teal : paint.Rock);
            if (i % 2 == 0) rock.Part("Coral", new(0, 0.36f * size, 0)).Take(Woods.Bare(i, 0, 0.9f * size, i % 4 == 0 ? paint.Cream : paint.Coral));
        }

        piece.Add<StaticObjectsContainer>();
        course.Put(piece, spot.Up(Drop - Abyss));
    }

    // A reef of tall corals and weed grows beside the path where the line dives.
    private void GrowTheReef()
    {
        foreach (var (i, time) in course.Beats(dives - 3, surfaces + 1, every: 0.5).Index())
        {
            var size = 5 + 4 * Any(i, 140);
            var (piece, away) = (new SceneObject("Reef"), new Vector3(0, -1.7f * size, 0));
            // The reef rises when the line dives, and sinks before the line surfaces. At other times, its tallest corals would stick out of the sea.
            var reef = piece.Part("Rise", default).Rises(dives - 0.4, away, 0.8f, Ease.OutSine).Part("Sink", default).Leaves(surfaces - 1, away, 0.9f);
            var still = reef.Part("Still", default);
            still.Add<StaticObjectsContainer>();
            still.Solid("Facets 9", new(0, 0.1f * size, 0), new Vector3(1.3f, 0.6f, 1) * size, paint.Rock, new(0, 90 * Any(i, 141), 0));
            still.Solid("Facets 8", new(0.5f * size, 0, -0.3f * size), new Vector3(0.7f, 0.4f, 0.6f) * size, paint.Teal, new(0, 90 * Any(i, 142), 0));
            for (var branch = 0; branch < 3; branch++)
                (i % 3 == 2 ? reef : still).Part("Branch", new Vector3(0.32f * (branch - 1), 0.24f, -0.1f * branch) * size, new(0, 120 * branch, 0))
                    .Take(i % 3 == 2 ? Woods.Grass(i + branch, beat, 1.2f * size, paint.Palm)
                        : Woods.Bare(i + branch, 0, (0.9f - 0.16f * branch) * size, (i + branch) % 3 == 0 ? paint.Cream : paint.Coral));
            views.PutClear(course, piece, time + 2.4, i % 2 == 0, 0.8f * size, 1.4f * size, EnterDepth(time + 2.4) + 2, farthest: 36);
        }
    }

    // Sunlight falls through the water, from the surface above the camera.
    private void AddBeams(SceneObject ring)
    {
        var beams = ring.Part("Beams", new(-16, 40, Daybreak.Distance + 5)).Rises(dives - 0.5, new(0, 90, 0), 1.2f, Ease.OutCubic)
            .Part("Away", default).Leaves(course.Bar(18) - 0.4, new(0, 90, 0), 0.6f);
        foreach (var (i, (angle, width)) in new[] { (-38, 10), (-26, 17), (-14, 8), (-3, 16), (10, 9), (21, 18), (33, 10), (44, 14) }.Index())
            beams.Part("Beam", new(0, 0, 0.2f * i), new(0, 0, 180 + angle)).Sways(dives - 1 + 0.3 * i, 4 * beat, -1, new(0, 0, i % 2 == 0 ? 4 : -4))
                .Wedge(90, 0.6f * width, paint.Beam);
    }
}
