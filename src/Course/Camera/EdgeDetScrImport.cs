namespace Segno.Game;

/// <summary>Draws the edges of objects. The surfaces between them fade in or out while the line moves along the course.</summary>
[ForLevels]
[IgnoredMembers("sensitivityNormals", "lumThreshold", "edn")]
public sealed class EdgeDetScrImport : Component
{
    private EdgeDetection? edgeDetection;

    [Authored] public float sensitivityDepth = 1;
    [Authored] public float edgeExp = 1;
    [Authored] public float sampleDist = 1;

    /// <summary>The background colour, which replaces the surfaces where only edges are drawn.</summary>
    [Authored] public Color clr = Color.White;

    /// <summary>
    /// The z position of the line from which `EOend` applies, if `percentOfRangeForColorToStartAppearing` is 0. Other values shift the range in which
    /// the surfaces fade.
    /// </summary>
    [Authored] public float grayScaleAnimEndZ;
    [Authored] public float percentOfRangeForColorToStartAppearing;

    /// <summary>How far the background colour replaces the surfaces at the beginning of the course, from 0 to 1. `EOend` is the value farther ahead.</summary>
    [Authored] public float EObgn;
    [Authored] public float EOend;

    protected override void Awake()
    {
        grayScaleAnimEndZ *= 1 - percentOfRangeForColorToStartAppearing;
        Listen(QualitySettingsButton.OnQualityLevelChanged, OnQualityChanged);
    }

    protected override void OnEnable()
    {
        if (Quality.Level < 1 || GameUtils.GetMainCamera().OrNull() is not { } camera) return;
        edgeDetection = camera.SceneObject.Add<EdgeDetection>(edges =>
        {
            edges.SensitivityDepth = sensitivityDepth;
            edges.EdgeExponent = edgeExp;
            edges.SampleDistance = sampleDist;
            edges.EdgesOnly = 1;
            edges.Background = clr;
        });
    }

    protected override void OnDisable()
    {
        edgeDetection.OrNull()?.Remove();
        edgeDetection = null;
    }

    protected override void LateUpdate()
    {
        if (edgeDetection == null || GameCharacter.Instance is not { } line) return;
        var share = Maths.SafeRatio(line.GetPosition.Z, grayScaleAnimEndZ) - percentOfRangeForColorToStartAppearing;
        edgeDetection.EdgesOnly = Maths.Lerp(EObgn, EOend, Math.Clamp(share, 0, 1));
    }

    private void OnQualityChanged(int level)
    {
        if (edgeDetection != null) edgeDetection.IsEnabled = Quality.Level > 0;
    }
}
