namespace Segno.Game;

/// <summary>Marks that come and go during a run.</summary>
internal static class RunMarks
{
    /// <summary>A ring that lies on the floor where the line is to turn.</summary>
    [Template("Course/TurnHint")]
    internal static SceneObject BuildTurnHint() => BuildRings("TurnHint", 1.6f).SceneObject;

    /// <summary>Says which line is the player's own.</summary>
    [Template("Course/MePointer")]
    internal static SceneObject BuildMePointer()
    {
        var root = new SceneObject("MePointer") { IsActive = false };
        var light = new SceneObject("Light", root).Add<ParticleSystem>();
        (light.InWorld, light.Shape, light.ShapeSize, light.RateOverTime) = (false, EmitterShape.Circle, new(1.2f), 14);
        (light.StartSpeed, light.StartSize, light.StartLifetime) = (new(0.4f, 0.8f), new(0.08f, 0.16f), new(0.5f, 0.9f));
        light.Transform.LocalPosition = new(0, -2, 0);
        var word = new SceneObject("Word", root).Add<TextMesh>(static text => text.CharacterSize = 1.2f);
        root.Add<NetworkMePointer>(pointer => (pointer.PS, pointer.MeText) = (light, word));
        return root;
    }

    internal static ParticleSystem BuildRings(string name, float size, SceneObject? parent = null) => BuildMarks(name, Mesh.Shape("Torus 24"), size, parent);

    /// <summary>Lays its marks on demand only; they lie still and fade out.</summary>
    internal static ParticleSystem BuildMarks(string name, Mesh mesh, float size, SceneObject? parent)
    {
        var marks = new SceneObject(name, parent).Add<ParticleSystem>();
        (marks.PlaysOnAwake, marks.RateOverTime, marks.Shape) = (false, 0, EmitterShape.Point);
        (marks.ParticleMesh, marks.StartAngles) = (mesh, Vector3.Zero);
        (marks.StartSpeed, marks.StartSize) = (default, new(size, size));
        marks.AlphaOverLife = new([new(0, 0, 0, 8), new(0.1f, 1, 0, 0), new(0.9f, 1, 0, 0), new(1, 0, -10, 0)]);
        return marks;
    }
}
