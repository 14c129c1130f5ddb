namespace Segno.Game;

/// <summary>Shows the edges of things, and ever less or more of what lies between them while the line moves along the course.</summary>
[ForLevels]
public sealed class EdgeDetScrImport : Component
{
    private EdgeDetection? edgeDetection;

    [Authored] public float sensitivityDepth = 1;
    [Authored] public float sensitivityNormals = 1;
    [Authored] public float lumThreshold = 0.2f;
    [Authored] public float edgeExp = 1;
    [Authored] public float sampleDist = 1;

    /// <summary>Name of a shader; it has no effect, as the picture has one shader for edges.</summary>
    [Authored] public string edn = "";

    /// <summary>Behind the edges where only these are left.</summary>
    [Authored] public Color clr = Color.White;

    /// <summary>Depth of the course over which the picture changes, and the share of it that passes before it begins.</summary>
    [Authored] public float grayScaleAnimEndZ;
    [Authored] public float percentOfRangeForColorToStartAppearing;

    /// <summary>How much of the picture is edges only before the change, and behind it.</summary>
    [Authored] public float EObgn;
    [Authored] public float EOend;

    protected override void Awake()
    {
        grayScaleAnimEndZ *= 1 - percentOfRangeForColorToStartAppearing;
        Listen(QualitySettingsButton.OnQualityLevelChanged, OnQualityChanged);
    }

    protected override void OnEnable()
    {
        if (Quality.Level < 1 || GameUtils.GetMainCamera().OrNone() is not { } camera) return;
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
        edgeDetection.OrNone()?.Remove();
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
