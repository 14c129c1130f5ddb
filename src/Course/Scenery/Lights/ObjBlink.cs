namespace Segno.Game;

/// <summary>Lets objects switch between two materials several times, beginning at its trigger time in the song.</summary>
public sealed class ObjBlink : TimeAnimator
{
    private const float Beat = 0.1f;

    private Material? nextMat;

    /// <summary>Number of switches. After an odd number the objects keep the second material.</summary>
    [Authored] public int loopsNr;
    [Authored] public Material frstMat = null!;
    [Authored] public Material SecMat = null!;
    [Authored] public List<Renderer> objToBlink = [];

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Rest();
    }

    protected override void Start()
    {
        base.Start();
        Rest();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(false);
        Run(Blink());
    }

    private void Rest()
    {
        Wear(frstMat);
        nextMat = SecMat;
    }

    private void Wear(Material material)
    {
        foreach (var thing in objToBlink) thing.SharedMaterial = material;
    }

    private IEnumerator Blink()
    {
        for (var left = loopsNr; left != 0; left--)
        {
            Wear(nextMat!);
            yield return Wait.Seconds(Beat);
            nextMat = ReferenceEquals(nextMat, frstMat) ? SecMat : frstMat;
            yield return Wait.NextFrame;
        }
    }
}
