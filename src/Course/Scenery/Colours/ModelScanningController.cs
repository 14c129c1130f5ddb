namespace Segno.Game;

/// <summary>Moves a coloured band repeatedly through its object and the objects below it. Only materials with the shader `shaderName` show it.</summary>
[ForLevels]
[IgnoredMembers("meshFilters", "maxForwardPos", "maxBackPos", "mat", "matlist", "ShareRenderer", "maxForwardTargetPosZ")]
public sealed class ModelScanningController : Component
{
    private const float Step = 0.01f;

    private readonly List<Material> matlist = [];

    /// <summary>The band moves along the z axis of this object. If it is null, the component's own object is used.</summary>
    [Authored] public Transform? target;

    /// <summary>The band moves along the z axis from this position to <see cref="maxBackTargetPos"/>.</summary>
    [Authored] public Vector3 maxForwardTargetPos;
    [Authored] public Vector3 maxBackTargetPos;
    [Authored] public string shaderName = Shaders.Scanning;

    /// <summary>Additional distance in units that the band moves beyond both ends.</summary>
    [Authored] public float extension = 1;
    [Authored] public float speed = 1;

    /// <summary>Width of the band in units.</summary>
    [Authored] public float blend = 10;

    public float maxForwardTargetPosZ { get; set; }

    /// <summary>Collects the materials and stores the current position of the target. Later movements of the target have no effect.</summary>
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
