/*
 * Each collected diamond reveals one hidden part and sends a white flash down the visible tail.
 * When the line stops, a routine shortens the follow delay that the parts share, so they close up
 * until `ShowTail` ends it. `Start` must have filled the lists first.
 */
namespace Segno.Game;

// Lets the body flash, grow and shrink, and hides the head.
public sealed partial class SlitherHead
{
    private void RevealExtraTail()
    {
        // `VisibleParts` is also the index of the first hidden part, so this has to come before
        // the decrement: with 30 parts and 10 hidden, it enables index 20.
        if (extraTails > 0) bodyRenderers[VisibleParts].IsEnabled = true;
        extraTails = Math.Max(extraTails - 1, 0);
        Run(FlashBodyPart(0));
    }

    private IEnumerator FlashBodyPart(int part)
    {
        bodyRenderers[part].OwnColor = Color.White;
        yield return Wait.Seconds(0.01f);
        if (part + 1 < VisibleParts) Run(FlashBodyPart(part + 1));
        yield return Wait.Seconds(0.05f);
        bodyRenderers[part].OwnColor = bodyColors[part];
    }

    private IEnumerator RetractTail()
    {
        for (var time = bodyMovements.Count > 0 ? bodyMovements[0].splitRangeTime : 0; time > 0; time = Math.Max(time - 0.01f, 0))
        {
            Follow(time);
            yield return Wait.Seconds(0.1f);
        }
    }

    private void Follow(float time)
    {
        foreach (var movement in bodyMovements) movement.splitRangeTime = time;
    }

    private void ShowHead(bool isShown)
    {
        foreach (var mesh in headMeshes) mesh.IsEnabled = isShown;
    }

    private void StopDeathEmission()
    {
        if (!isEmitting) return;
        isEmitting = false;
        if (deathParticle != null) deathParticle.RateOverDistance = 0;
    }
}
