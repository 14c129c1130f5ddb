using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Draws flat hair that a comb has gone through. The furrows of the comb follow the shape.</summary>
internal sealed class CombedHair(Material hair, Material furrow)
{
    /// <summary>Draws the hair between two curves "x,y x,y ...", which lead from the roots to the tips.</summary>
    /// <param name="locks">The number of locks. A furrow separates two of them.</param>
    /// <param name="tips">The length of the pointed ends of the locks, as a share of the whole length.</param>
    public void Draw(SceneObject part, int layer, int locks, string left, string right, float tips = 0) =>
        Draw(part, layer, Tuft.Between(left, right, locks, tips));

    /// <summary>Draws the hair along a curve "x,y,width x,y,width ...", which leads from the roots to the tips.</summary>
    public void Lock(SceneObject part, int layer, int locks, string spine, float tips = 0) => Draw(part, layer, Tuft.Along(spine, locks, tips));

    /// <summary>Draws a finger of hair with a round tip along a curve "x,y,width x,y,width ...". A thin edge separates it from the hair behind it.</summary>
    public void Finger(SceneObject part, int layer, string spine)
    {
        const float edge = 0.16f;
        Vector3[] joints = [.. Tuft.Read(spine)];
        part.AddLimb(layer, furrow, [.. joints.Select(static joint => joint with { Z = joint.Z + edge })]);
        part.AddLimb(layer + 1, hair, joints);
        foreach (var line in Tuft.Along(spine, 3, 0).Furrows()) part.Draw(layer + 2, furrow, line);
    }

    private void Draw(SceneObject part, int layer, Tuft tuft)
    {
        part.Draw(layer, hair, tuft.Outline());
        foreach (var line in tuft.Furrows()) part.Draw(layer + 1, furrow, line);
    }
}
