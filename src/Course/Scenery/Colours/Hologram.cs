/*
 * Copies the renderer's materials once and remembers base values, from which each frame computes
 * new shader values and light intensity. `Update` does not read back what it wrote, so the flicker
 * cannot build up.
 */
namespace Segno.Game;

/// <summary>Lets a hologram flicker, and its light if there is one.</summary>
[ForLevels]
public sealed class Hologram : Component
{
    private const string ClipPower = "_ClipPower", RimPower = "_RimPower";

    private Material[] holoMaterials = [];
    /// <summary>
    /// Read from the first material only, but applied to all of them.
    /// </summary>
    private float baseClipPower;
    private float baseRimPower;
    private float baseLightIntensity;

    [Authored] public float ClipVariance = 5;
    [Authored] public float RimVariance = 0.5f;
    [Authored] public float lightflicker = 0.3f;
    [Authored] public Renderer HoloRenderer = null!;
    [Authored] public Light? FlickerLight;

    [SceneCallable] public void EnableScanlines(bool on) => baseClipPower = 301;

    protected override void Awake()
    {
        // Copy the materials, so that other objects with them do not flicker.
        holoMaterials = [HoloRenderer.Material, .. HoloRenderer.SharedMaterials.Skip(1).Select(static material => material.Copy())];
        HoloRenderer.SharedMaterials = holoMaterials;
        (baseClipPower, baseRimPower) = (holoMaterials[0].GetFloat(ClipPower), holoMaterials[0].GetFloat(RimPower));
        if (FlickerLight != null) baseLightIntensity = FlickerLight.Intensity;
    }

    protected override void Update()
    {
        var (clip, light) = (Chance.Value, Chance.Value);
        foreach (var material in holoMaterials)
        {
            material.SetFloat(RimPower, Math.Max(baseRimPower - RimVariance * 0.5f, 0));
            // Subtracting 0.5 moves the value both ways: with a variance of 5, a draw of 0.9 adds
            // 2 and a draw of 0.1 subtracts 2.
            material.SetFloat(ClipPower, Math.Max(baseClipPower + (clip - 0.5f) * ClipVariance, 0));
        }

        // The sign of `RimVariance` sets the direction: with a flicker of 0.3, a draw of 0.5 gives
        // 1.15 times the base, or 0.85 times if `RimVariance` is negative.
        if (FlickerLight != null) FlickerLight.Intensity = baseLightIntensity * (1 + MathF.CopySign(light * lightflicker, RimVariance));
    }
}
