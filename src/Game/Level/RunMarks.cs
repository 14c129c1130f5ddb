namespace Segno.Game;

/// <summary>Creates marks that appear during a run.</summary>
internal static class RunMarks
{
    /// <summary>Creates a particle system that shows a ring on request, to mark where the line must turn.</summary>
    [Template("Course/TurnHint", IsForLevels = true)]
    internal static SceneObject BuildTurnHint() => BuildRings("TurnHint", 1.6f).SceneObject;

    /// <summary>Creates a mark that shows the player a turn of the path.</summary>
    [Template("Course/HintMark", IsForLevels = true)]
    internal static SceneObject BuildHintMark()
    {
        var root = new SceneObject("HintMark");
        root.Transform.LocalEulerAngles = new(90, 0, 0);
        root.Transform.LocalScale = new(1.8f);
        root.Add<SpriteRenderer>();
        root.Add<HintTapField>();
        return root;
    }

    /// <summary>Creates the dashed line that shows the player the path between two turns.</summary>
    [Template("Course/HintLine", IsForLevels = true)]
    internal static SceneObject BuildHintLine()
    {
        var root = new SceneObject("HintLine");
        var dash = new SceneObject("Dash", root).Add<SpriteRenderer>();
        dash.Transform.LocalScale = new(1, 0.36f, 1);
        var end = new SceneObject("End", root).Transform;
        end.LocalPosition = new(-1, 0, 0);
        root.Add<HintLine>(line => (line.line, line.endPos) = (dash, end));
        return root;
    }

    /// <summary>Creates the pointer that shows the player which line is their own.</summary>
    [Template("Course/MePointer")]
    internal static SceneObject BuildMePointer()
    {
        var root = new SceneObject("MePointer") { IsActive = false };
        var light = new SceneObject("Light", root).Add<ParticleSystem>();
        light.InWorld = false;
        light.SetEmitter(EmitterShape.Circle, new(1.2f));
        light.RateOverTime = 14;
        light.SetStart(lifetime: new(0.5f, 0.9f), speed: new(0.4f, 0.8f), size: new(0.08f, 0.16f));
        light.Transform.LocalPosition = new(0, -2, 0);
        var word = new SceneObject("Word", root).Add<TextMesh>(static text => text.CharacterSize = 1.2f);
        root.Add<NetworkMePointer>(pointer => (pointer.PS, pointer.MeText) = (light, word));
        return root;
    }

    internal static ParticleSystem BuildRings(string name, float size, SceneObject? parent = null) => BuildMarks(name, Mesh.Shape("Torus 24"), size, parent);

    /// <summary>Creates a particle system whose particles appear only on request, stay in place and fade out.</summary>
    internal static ParticleSystem BuildMarks(string name, Mesh mesh, float size, SceneObject? parent)
    {
        var marks = new SceneObject(name, parent).Add<ParticleSystem>();
        marks.PlaysOnAwake = false;
        marks.RateOverTime = 0;
        marks.Shape = EmitterShape.Point;
        (marks.ParticleMesh, marks.StartAngles) = (mesh, Vector3.Zero);
        (marks.StartSpeed, marks.StartSize) = (default, new(size, size));
        marks.AlphaOverLife = new([new(0, 0, 0, 8), new(0.1f, 1, 0, 0), new(0.9f, 1, 0, 0), new(1, 0, -10, 0)]);
        return marks;
    }
}
