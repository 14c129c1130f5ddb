using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A feast by the river, lit from below. All stands on the water and looks towards the player.</summary>
public static class Festival
{
    private const string Eaves = "-0.66,0.34 -0.46,0.26 -0.28,0.5 -0.18,1 0.18,1 0.28,0.5 0.46,0.26 0.66,0.34 0.5,0 -0.5,0";

    /// <summary>A paper lantern that floats; its light lies on the water.</summary>
    public static SceneObject Lantern(float size, Material frame, Material paper, Material glow, Color light)
    {
        var piece = new SceneObject("Floating lantern");
        piece.Solid("Prism 6", new(0, 0.08f * size, 0), new Vector3(1.2f, 0.16f, 1.2f) * size, frame);
        piece.Solid("Prism 6", new(0, 0.56f * size, 0), new Vector3(0.9f, 0.8f, 0.9f) * size, paper);
        piece.Solid("Prism 6", new(0, 0.98f * size, 0), new Vector3(0.6f, 0.1f, 0.6f) * size, frame);
        piece.Glow(new(0, 0.05f, 0), 5.4f * size, glow, light, tilt: 90);
        return piece;
    }

    /// <summary>Round lanterns on a rope between two poles.</summary>
    public static SceneObject Festoon(float width, float height, Material poles, Material paper, Material trim)
    {
        var piece = new SceneObject("Festoon");
        foreach (var side in new[] { -1, 1 }) piece.Solid("Prism 5", new(side * width / 2, height / 2, 0), new(0.2f, height, 0.2f), poles);
        var count = Math.Max((int)(width / 1.5f), 3);
        for (var i = 0; i < count; i++)
        {
            var share = (2f * i + 1) / count - 1;
            var place = new Vector3(share * width / 2, height * (0.68f + 0.26f * share * share), 0);
            piece.Solid("Sphere 8", place, new(0.9f, 0.74f, 0.9f), paper);
            piece.Solid("Prism 5", place - new Vector3(0, 0.5f, 0), new(0.2f, 0.34f, 0.2f), trim);
        }

        return piece;
    }

    /// <summary>On stilts, roof over roof, with curved eaves and lit windows that shine onto the water.</summary>
    public static SceneObject House(float width, float height, Material walls, Material roof, Material trim, Material windows, Material glow, Color light, int floors = 1)
    {
        var piece = new SceneObject("House");
        var (floor, depth) = (height / floors, width * 0.8f);
        piece.Solid("Cube", new(0, 0.14f, 0), new(width * 1.12f, 0.28f, depth * 1.2f), trim);
        for (var i = 0; i < floors; i++)
        {
            var (size, foot) = (1 - 0.24f * i, floor * i + 0.28f);
            piece.Solid("Cube", new(0, foot + floor * 0.3f, 0), new Vector3(width * 0.9f, 0, depth * 0.9f) * size + new Vector3(0, floor * 0.6f, 0), walls);
            for (var pane = -1; pane < 2; pane++)
                piece.Solid("Cube", new(pane * width * 0.27f * size, foot + floor * 0.3f, -depth * 0.45f * size), new(width * 0.19f * size, floor * 0.36f, 0.1f), windows);
            piece.Board(Eaves, new(0, foot + floor * 0.54f, 0), width * 1.16f * size, floor * 0.5f, depth * 1.2f * size, roof);
            piece.Solid("Cube", new(0, foot + floor * 1.05f, 0), new(width * 0.3f * size, 0.14f, depth * 1.24f * size), trim);
        }

        piece.Glow(new(0, 0.06f, -depth * 0.95f), width * 1.9f, glow, light, tilt: 90);
        return piece;
    }

    /// <summary>A drum that lies on its frame; its skin jumps with the given notes.</summary>
    public static SceneObject Drum(IEnumerable<double> notes, float size, Material body, Material skin, Material trim)
    {
        var piece = new SceneObject("Drum");
        var drum = piece.Part("Skin", new(0, 0.9f * size, 0)).Answers(notes.Select(static note => new PlayedNote(note, 0, 1)), drum => (drum.stretch, drum.attack, drum.release) = (new(1.12f, 0.8f, 1.12f), 0.03f, 0.22f));
        drum.Solid("Cylinder 16", default, new Vector3(1.9f, 1.3f, 1.9f) * size, body);
        foreach (var end in new[] { -1, 1 }) drum.Solid("Cylinder 16", new(0, end * 0.6f * size, 0), new Vector3(2.04f, 0.16f, 2.04f) * size, trim);
        drum.Solid("Cylinder 16", new(0, 0.68f * size, 0), new Vector3(1.7f, 0.08f, 1.7f) * size, skin);
        drum.Solid("Cylinder 16", new(0, 0.73f * size, 0), new Vector3(0.6f, 0.04f, 0.6f) * size, trim);
        return piece;
    }

    /// <summary>A rocket that flies along a curve, so far, and bursts at that time.</summary>
    public static SceneObject Rocket(double time, Vector3 way, Material fire, Material trail, int sparks = 46)
    {
        const float speed = 16;
        var piece = new SceneObject("Rocket");
        var points = piece.Part("Points", default);
        Vector3[] places = [default, way * new Vector3(0.12f, 0.45f, 0.3f), way * new Vector3(0.45f, 0.82f, 0.65f), way];
        foreach (var place in places) points.Part("Point", place);
        var head = piece.Part("Head", default);
        var burst = head.Part("Burst", default).Add<ParticleSystem>(stars =>
        {
            (stars.ParticleMesh, stars.SharedMaterial, stars.Shape, stars.ShapeSize) = (Mesh.Shape("Crystal 4"), fire, EmitterShape.Sphere, new(0.4f));
            (stars.IsLooping, stars.PlaysOnAwake, stars.RateOverTime, stars.Bursts, stars.MaxParticles) = (false, false, 0, [new(0, sparks)], sparks);
            (stars.StartLifetime, stars.StartSpeed, stars.StartSize, stars.Gravity) = (new(0.9f, 1.5f), new(6, 8.5f), new(0.3f, 0.6f), 3.4f);
            stars.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -1.6f, 0)]);
        });
        head.Part("Trail", default).Add<ParticleSystem>(sparks =>
        {
            (sparks.ParticleMesh, sparks.SharedMaterial, sparks.Shape, sparks.ShapeSize) = (Mesh.Shape("Crystal 4"), trail, EmitterShape.Sphere, new(0.1f));
            (sparks.PlaysOnAwake, sparks.RateOverTime, sparks.MaxParticles) = (false, 40, 40);
            (sparks.StartLifetime, sparks.StartSpeed, sparks.StartSize, sparks.Gravity) = (new(0.3f, 0.6f), new(0.2f, 0.8f), new(0.14f, 0.32f), 2);
        });
        var rocket = piece.Add<EndSpritesAnimation>(rocket => (rocket.EndParcticle, rocket.ParticlesContainer, rocket.Points, rocket.RunSpeed) = (burst, head, points, speed));
        var length = places.Zip(places.Skip(1), Vector3.Distance).Sum();
        piece.CallsOnce(time - length / speed, rocket, nameof(rocket.PlayAnimation));
        return piece;
    }

    /// <summary>A pine of flat clouds that grows from that time on, branch by branch.</summary>
    public static SceneObject Pine(double time, float size, Material wood, Material leaves)
    {
        const string cloud = "-1,-0.3 -0.7,-0.75 0,-0.9 0.75,-0.7 1.05,-0.1 0.8,0.6 0.1,0.85 -0.7,0.65";
        var piece = new SceneObject("Pine");
        // What grows ends at a size of 1.
        var frame = piece.Part("Frame", default);
        frame.Transform.LocalScale = new(size);
        var trunk = frame.Part("Trunk", default);
        trunk.Board("-0.34,0 -0.3,1.1 0.1,2 -0.2,3.2 0.1,3.2 0.46,2 0.1,1 0.3,0", default, 1, 1, 1, wood);
        foreach (var (x, y, z, reach) in new[] { (0.7f, 1.5f, 0, 1.5f), (-0.5f, 2.2f, 0.1f, 1.4f), (0.5f, 2.8f, -0.1f, 0.9f), (-0.1f, 3.3f, 0, 0) })
        {
            var side = MathF.Sign(x);
            var branch = trunk.Part("Branch", new(side * 0.15f, y, z));
            if (reach > 0) branch.Board(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"0,-0.14 0,0.1 {reach},0.42 {reach},0.28"), default, 1, 1, 1, wood).Transform.LocalEulerAngles = new(-90, side > 0 ? 0 : 180, 0);
            foreach (var (i, place) in new[] { new Vector3(side * reach, 0.5f, 0), new Vector3(side * (reach - 0.8f), 0.9f, 0.5f) }.Index())
                if (reach > 0 || i == 0) branch.Part("Leaves", place).Part("Cloud", default, new(0, 70 * i + 90 * y, 0)).Solid("Plate " + cloud, default, Vector3.One, leaves);
        }

        foreach (var part in trunk.FindAll<Transform>()) part.SceneObject.Add<ScaleAnimator>(growth => growth.TriggerTime = (float)time);
        piece.Add<Tree>(tree => (tree.TreeObject, tree.BranchDuration, tree.NextBranchStart, tree.EaseType) = (trunk, 0.6f, 0.5f, Ease.OutBack));
        return piece;
    }
}
