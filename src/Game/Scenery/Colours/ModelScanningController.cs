namespace Segno.Game;

/// <summary>Lets a bright band run through all below it that wears the scanning shader, again and again, by a step a frame.</summary>
[ForLevels]
public sealed class ModelScanningController : Component
{
    private const float Step = 0.01f;

    private readonly List<Material> matlist = [];

    /// <summary>The band runs along its depth; without one, along this object's own.</summary>
    [Authored] public Transform? target;

    /// <summary>From the depth of the first to that of the second.</summary>
    [Authored] public Vector3 maxForwardTargetPos;
    [Authored] public Vector3 maxBackTargetPos;
    [Authored] public string shaderName = Shaders.Scanning;

    /// <summary>How far it runs beyond both ends.</summary>
    [Authored] public float extension = 1;
    [Authored] public float speed = 1;

    /// <summary>Width of the band.</summary>
    [Authored] public float blend = 10;

    // These three have no effect.
    [Authored] public MeshRenderer[] meshFilters = [];
    [Authored] public Vector3 maxForwardPos;
    [Authored] public Vector3 maxBackPos;

    public float maxForwardTargetPosZ { get; set; }

    /// <summary>Collects the materials; the band does not follow a target that moves later.</summary>
    [SceneCallable]
    public void Init()
    {
        var renderers = SceneObject.FindAll<Renderer>();
        if (renderers.Count > 0) matlist.Clear();
        foreach (var renderer in renderers)
            if (renderer.SharedMaterial is { } material && material.Shader == shaderName && !matlist.Contains(material)) matlist.Add(material);
        maxForwardTargetPosZ = maxForwardTargetPos.Z;
        var space = (target == null ? Transform : target).WorldToLocal;
        foreach (var material in matlist) material.SetMatrix("targetLocalPosM4", space);
        ShowBand();
    }

    protected override void Start() => Init();

    protected override void Update()
    {
        if (matlist.Count == 0) return;
        var margin = extension + blend * 0.5f;
        if (maxForwardTargetPosZ >= maxBackTargetPos.Z - margin) maxForwardTargetPosZ -= Step * speed;
        else maxForwardTargetPosZ = maxForwardTargetPos.Z + margin;
        ShowBand();
    }

    private void ShowBand()
    {
        foreach (var material in matlist)
        {
            material.SetFloat("blendSpacing", blend);
            material.SetFloat("maxForwardTargetPos", maxForwardTargetPosZ);
        }
    }
}
