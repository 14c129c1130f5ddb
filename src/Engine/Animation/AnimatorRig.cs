/*
 * Resolves the tracks of every state's clip once, in the constructor, into an AnimatedMember and a
 * number index from 0 to 3. Tracks for the same property of the same object share one member, even
 * across states, which lets a cross-fade blend from one clip to another. A track whose target is
 * not found is logged and left out, and the rest of its clip still plays.
 */
namespace Segno.Engine;

/// <summary>Finds all properties that the states of an animator animate, so that playing needs no lookup.</summary>
internal sealed class AnimatorRig
{
    private readonly Dictionary<string, Motion> motions = [];
    private readonly Dictionary<(SceneObject, string), AnimatedMember> members = [];

    public AnimatorRig(SceneObject root, AnimatorStates states)
    {
        States = states;
        // The spread runs the lazy `Tracks` to its end, so `members` is complete before `Members`
        // copies it.
        foreach (var state in states.States) motions[state.Name] = new(state, [.. Tracks(root, state.Clip)]);
        Members = [.. members.Values];
    }

    public AnimatorStates States { get; }

    public AnimatedMember[] Members { get; }

    public Motion? Of(string state) => motions.GetValueOrDefault(state);

    private IEnumerable<Motion.Track> Tracks(SceneObject root, AnimationClip clip)
    {
        foreach (var track in clip.Tracks)
        {
            var dot = track.Member.IndexOf('.');
            var (name, partName) = dot < 0 ? (track.Member, "") : (track.Member[..dot], track.Member[(dot + 1)..]);
            // "LocalPosition.Y" gives part 1, "Alpha" gives part 0, and an unknown suffix gives
            // -1, which skips the lookup below.
            var part = partName switch { "" or "X" or "R" => 0, "Y" or "G" => 1, "Z" or "B" => 2, "W" or "A" => 3, _ => -1 };
            var holder = track.Path == "" ? root : root.Child(track.Path);
            AnimatedMember? member = null;
            if (holder is not null && part >= 0 && !members.TryGetValue((holder, name), out member) && AnimatedMember.Find(holder, name, partName) is { } found)
                members[(holder, name)] = member = found;
            if (member is null)
            {
                Log.Fault($"Clip {clip.Name} moves {track.Member} of \"{track.Path}\", which is not there below {root.Path}");
                continue;
            }

            member.Claim(part);
            yield return new(member, part, track.Curve);
        }
    }
}
