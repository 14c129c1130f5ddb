using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Drops a loose cube at regular intervals and removes each one after a while.</summary>
public sealed class SampleSpring : Component
{
    private const float Interval = 0.9f;
    private const float Lifetime = 6;

    [Authored] public Material Material { get; set; } = null!;

    protected override void Start() => Every(Interval, Drop);

    private void Drop()
    {
        // The cube enters the scene last, so that its components start with all their properties set.
        var cube = new SceneObject("LooseCube");
        cube.Transform.LocalScale = new(0.6f);
        cube.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(Chance.Value * 6, Chance.Value * 6, 0);
        cube.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.SharedMaterial) = (Mesh.Shape("Cube"), Material));
        cube.Add<BoxCollider>();
        cube.Add<Body>(body => body.Velocity = Chance.InsideUnitSphere);
        cube.SetParent(SceneObject, keepWorldPose: false);
        Tween.Scale(this, cube.Transform, 0, 0.4f).SetDelay(Lifetime).SetEase(Ease.InBack).OnComplete(cube.Destroy);
    }
}
