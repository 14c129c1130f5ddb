namespace Segno.Game;

/// <summary>The root of a level's small model.</summary>
[ForLevels]
public sealed class LevelPreviewObject : Component
{
    private readonly List<(Renderer Renderer, Material Own, Material Gray)> materials = [];
    private readonly List<(ParticleSystem Particles, Color From, Color To)> particles = [];
    private bool isInit;

    [Authored] public Signal showEvent { get; set; } = new();
    [Authored] public Signal showWhenUnlockedEvent { get; set; } = new();
    [Authored] public Signal showWhenLockedEvent { get; set; } = new();
    [Authored] public Signal hideEvent { get; set; } = new();

    /// <summary>The parent of the level's crowns. If null, no crowns are shown.</summary>
    [Authored] public SceneObject? levelStarsHolder;

    /// <summary>The factor by which <see cref="SetGray"/> darkens colours.</summary>
    [Authored] public Color grayColor = new(0.625f, 0.625f, 0.625f);

    /// <summary>Called by the entry after it has created the model.</summary>
    public void Init()
    {
        if (isInit) return;
        isInit = true;
        CollectLooks();
        // The entry is the parent of the preview holder, which is the parent of this object.
        var level = SceneObject.Parent.OrNull()?.Parent.OrNull()?.Get<LevelPreviewButton>()?.Level;
        if (level != null && LevelsButtonsController.FocusedLevelName == level.LevelInAppName)
            OnShow(LevelPreviewButton.IsReady(level));
    }

    public void OnShow(bool unlocked)
    {
        if (!isInit) return;
        showEvent.Raise();
        (unlocked ? showWhenUnlockedEvent : showWhenLockedEvent).Raise();
    }

    public void OnHide()
    {
        if (isInit) hideEvent.Raise();
    }

    /// <summary>Darkens the model or restores its colours. Renderers whose material was replaced after `Init` keep their new material.</summary>
    public void SetGray(bool gray)
    {
        foreach (var (renderer, own, dimmed) in materials)
            if (renderer != null && (renderer.SharedMaterial == own || renderer.SharedMaterial == dimmed)) renderer.SharedMaterial = gray ? dimmed : own;
        foreach (var (system, from, to) in particles)
            (system.StartColor, system.StartColorTo) = gray ? (from * grayColor, to * grayColor) : (from, to);
    }

    /// <summary>Switches the model's own lights. They are on only if both parameters are true.</summary>
    public void SetShadowsOnRenderers(bool state, bool unlocked)
    {
        foreach (var light in SceneObject.FindAll<Light>(includeInactive: true)) light.IsEnabled = unlocked && state;
    }

    // Creates one dark copy of each material for all renderers that use it. Particles change their start colours instead.
    private void CollectLooks()
    {
        var copies = new Dictionary<Material, Material>();
        foreach (var renderer in SceneObject.FindAll<Renderer>(includeInactive: true))
        {
            if (renderer is ParticleSystem system)
            {
                particles.Add((system, system.StartColor, system.StartColorTo));
                continue;
            }

            var own = renderer.SharedMaterial;
            if (!copies.TryGetValue(own, out var copy)) copies[own] = copy = MakeGray(own);
            materials.Add((renderer, own, copy));
        }
    }

    private Material MakeGray(Material own)
    {
        var copy = own.Copy();
        copy.Color *= grayColor;
        if (copy.Has("_EmissionColor")) copy.SetColor("_EmissionColor", Color.Black);
        if (copy.Has("_EmissionIntensity")) copy.SetFloat("_EmissionIntensity", 0.5f);
        return copy;
    }
}
