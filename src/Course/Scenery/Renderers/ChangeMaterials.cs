namespace Segno.Game;

/// <summary>Changes the material of its object on request, and hides other objects one after another. A reset restores the material and shows the objects.</summary>
[ForLevels]
public sealed class ChangeMaterials : Component
{
    private MeshRenderer? ownRenderer;
    private Material? defaultMat;
    private Routine? animRoutine;

    [Authored] public Material? toChangeMat;

    /// <summary>Seconds until the next object is hidden.</summary>
    [Authored] public float animTimeStep = 0.67f;
    [Authored] public List<MeshRenderer> renderersToChange = [];

    [SceneCallable] public void ChangeMat() => Wear(toChangeMat);

    /// <summary>Hides the objects one after another, the first immediately.</summary>
    [SceneCallable] public void AnimateMaterialColorsInTime() => animRoutine = Run(HideRenderersInTime());

    /// <summary>Shows the hidden objects again. Does nothing if hiding never started.</summary>
    [SceneCallable]
    public void ResetCoro()
    {
        if (animRoutine is null) return;
        animRoutine.Stop();
        renderersToChange.SwitchAll(true);
    }

    protected override void Awake() => Listen(LevelBase.LevelResetedEvent, OnLevelReset);

    protected override void Start()
    {
        ownRenderer = SceneObject.Get<MeshRenderer>();
        defaultMat = ownRenderer.OrNull()?.SharedMaterial;
    }

    private void OnLevelReset(LevelBase level)
    {
        Wear(defaultMat);
        ResetCoro();
    }

    private void Wear(Material? material)
    {
        if (ownRenderer != null && material is not null) ownRenderer.SharedMaterial = material;
    }

    private IEnumerator HideRenderersInTime()
    {
        for (var i = 0; i < renderersToChange.Count; i++)
        {
            renderersToChange[i].IsEnabled = false;
            yield return Wait.Seconds(animTimeStep);
        }
    }
}
