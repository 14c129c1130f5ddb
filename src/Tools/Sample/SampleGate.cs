using Segno.Engine;

namespace Segno.Tools;

/// <summary>A gate that lights up, makes a sound and throws sparks when something runs through it.</summary>
public sealed class SampleGate : Component, IVolumeListener
{
    private const int Sparks = 24;

    [Authored] public List<Renderer> Posts { get; set; } = [];

    void IVolumeListener.VolumeEntered(Collider other)
    {
        SceneObject.Get<SoundSource>()?.Play();
        SceneObject.Get<ParticleSystem>()?.Emit(Sparks);
        foreach (var post in Posts)
        {
            // End the running tween of the material, because it would conflict with the new tween.
            Tween.KillAll(post.Material);
            post.Material.SetColor("_EmissionColor", SampleLook.Accent);
            Tween.Tint(this, post.Material, Color.Black, 1.5f, "_EmissionColor");
        }
    }
}
