/*
 * Builds what StartAnim plays: MakeSequence walks the entries in list order, MakeTwinner turns
 * each into a tween, and Make and Move pick the call that fits the animated property. Start values
 * are written to the object during this build, not when an entry's turn comes. Init must have run
 * first, because rectTrans decides between anchored and transform coordinates. Several choices
 * compare AnimType by number, so the order of that enum matters: 0 to 3 are local positions and 4
 * to 7 are world positions.
 */
namespace Segno.Game;

// Creates the sequence and its tweens from the list of animations.
public sealed partial class AnimContainer
{
    /// <summary>
    /// Joins the anchored X and Y with the local Z, because an anchored position has only two
    /// components. Needs rectTrans to be set; the callers check this.
    /// </summary>
    private Vector3 Anchored
    {
        get => new(rectTrans!.AnchoredPosition, rectTrans.LocalPosition.Z);
        set
        {
            // Z goes first: writing LocalPosition also writes X and Y, so the anchored position
            // must be set afterwards to have the last word.
            if (rectTrans!.LocalPosition.Z != value.Z) rectTrans.LocalPosition = rectTrans.LocalPosition with { Z = value.Z };
            rectTrans.AnchoredPosition = new(value.X, value.Y);
        }
    }

    /// <summary>
    /// Returns null for an empty list, which leaves AnimDuration at 0. An entry that yields no
    /// tween is skipped and the others still play.
    /// </summary>
    private Sequence? MakeSequence(List<AnimParameters> entries, float addDelay)
    {
        if (entries.Count == 0) return null;
        var sequence = Tween.Sequence(this);
        sequence.SetRealTime(useIndependentTime).SetLoops(loopCount, loopType).OnStart(AnimStarted).OnComplete(AnimCompleted).OnRewind(AnimRewinded);
        if (loopCount != 0)
        {
            sequence.SetDelay(Chance.Range(loopDelayFrom, loopDelayTo) + addDelay);
            // No real count is -1, so the first update already sees a difference and
            // OnNewLoopStart is raised for the first loop too.
            doneLoopCount = -1;
            sequence.OnUpdate(WatchLoops);
        }

        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            var isInserted = entry.addType == AddType.Insert;
            // Appended entries follow the first one and inherit its delay. If each added addDelay
            // again, a delay of 2 would become 6 over three entries. An inserted entry has its own
            // position, so it gets the delay itself, along with the sequence length reached so
            // far.
            if (MakeTwinner(entry, isInserted || i == 0 ? addDelay : 0, isInserted ? sequence.Duration : 0) is not { } tween) continue;
            switch (entry.addType)
            {
                case AddType.Append: sequence.Append(tween); break;
                case AddType.Join: sequence.Join(tween); break;
                case AddType.Prepend: sequence.Prepend(tween); break;
                case AddType.Insert: sequence.Insert(entry.insertPosition + addDelay, tween); break;
            }
        }

        return sequence;
    }

    private void WatchLoops()
    {
        if (animSequence is not { } sequence || sequence.LoopsDone == doneLoopCount) return;
        doneLoopCount = sequence.LoopsDone;
        OnNewLoopStartInvoked();
    }

    private Tween? MakeTwinner(AnimParameters entry, float addDelay, float sequenceDuration)
    {
        // Only an interface object has a size, so others are scaled instead. This changes the
        // entry itself and therefore holds for later starts too.
        if (entry.animType == AnimType.SizeDelta && rectTrans == null) entry.animType = AnimType.Scale;
        // Must come before Distance and Make, which both read endValue.
        if (entry.endValueTrans.OrNull() is { } end) entry.endValue = EndAt(end, entry);
        if (entry.overrideStartVal) SetStart(entry.animType, entry.startValue);
        // A duration of 0 fills the rest of the sequence: with 4 seconds so far, insertPosition 1
        // and startTime 0.5, the tween lasts 2.5 seconds.
        var seconds = entry.duration > 0 ? entry.duration : sequenceDuration - Math.Max(entry.insertPosition, 0) - Math.Max(entry.startTime, 0);
        // Here the number is a speed: a distance of 10 at speed 4 takes 2.5 seconds. Where
        // Distance returns null, it remains a duration.
        if (entry.durationIsSpeed && Distance(entry) is { } distance) seconds = seconds > 0 ? distance / seconds : 0;
        var tween = Make(entry, seconds)?.SetDelay(entry.startTime + addDelay).SetLoops(entry.loopCount, entry.loopType)
            .OnPlay(entry.OnStart.Raise).OnComplete(entry.OnEnd.Raise).OnKill(entry.OnStopOrKill.Raise);
        if (tween is null) return null;
        // Shakes have their own easing, so change the easing only if the entry sets it.
        if (entry.animEase != Ease.Unset) tween.SetEase(entry.animEase);
        // CleanUp goes through this list to detach the listeners before it kills the sequence; a
        // tween missing here would still raise its signals.
        tweens.Add(tween);
        return tween;
    }

    private static Vector3 EndAt(Transform place, AnimParameters entry) => entry.animType switch
    {
        <= AnimType.LocalPositionZ => place.LocalPosition,
        <= AnimType.PositionZ => place.Position,
        AnimType.Scale or AnimType.SizeDelta => place.LocalScale,
        AnimType.RotateVector or AnimType.RotateQuaternion => place.LocalEulerAngles,
        _ => entry.endValue,
    };

    /// <summary>
    /// A type for a single axis still writes the whole vector: LocalPositionX with a start value of
    /// (3, 0, 0) also sets Y and Z to 0.
    /// </summary>
    private void SetStart(AnimType type, Vector3 value)
    {
        switch (type)
        {
            case <= AnimType.LocalPositionZ: LocalPosition = value; break;
            case <= AnimType.PositionZ: Position = value; break;
            case AnimType.Scale or AnimType.ShakeScale: Trans.LocalScale = value; break;
            case AnimType.RotateVector or AnimType.RotateQuaternion: Trans.LocalEulerAngles = value; break;
            case AnimType.ShakePosition: Trans.Position = value; break;
            case AnimType.ShakeRotation: Trans.EulerAngles = value; break;
            case AnimType.SizeDelta: rectTrans!.Size = new(value.X, value.Y); break;
            case AnimType.LightIntensity when SceneObject.Get<Light>() is { } light: light.Intensity = value.Z; break;
            case AnimType.FadeImageOrGroup: Fade(value.Z); break;
        }
    }

    private void Fade(float alpha)
    {
        // The first component found wins. Make searches in the same order, so the start value and
        // the tween affect the same component.
        if (SceneObject.Get<CanvasGroup>() is { } group) group.Alpha = alpha;
        else if (SceneObject.Get<Image>() is { } image) image.Color = image.Color.WithAlpha(alpha);
        else if (SceneObject.Get<SpriteRenderer>() is { } sprite) sprite.Color = sprite.Color.WithAlpha(alpha);
    }

    // Returns the distance between start and end value. Null for types that cannot be animated by speed.
    private static float? Distance(AnimParameters entry)
    {
        // From (0, 0, 0) to (3, 4, 0), PositionX yields 3 and Position yields 5.
        var way = Vector3.Abs(entry.endValue - entry.startValue);
        return entry.animType switch
        {
            AnimType.LocalPositionX or AnimType.PositionX => way.X,
            AnimType.LocalPositionY or AnimType.PositionY => way.Y,
            AnimType.LocalPositionZ or AnimType.PositionZ => way.Z,
            AnimType.FadeImageOrGroup or AnimType.ShakePosition or AnimType.ShakeRotation or AnimType.ShakeScale or AnimType.LightIntensity => null,
            _ => way.Length(),
        };
    }

    private Tween? Make(AnimParameters entry, float seconds)
    {
        var (to, shake, vibrato, randomness) = (entry.endValue, entry.shakeStrength, entry.shakeVibrato, entry.shakeRandomness);
        // Lights and fades yield null if the object lacks a matching component, and MakeSequence
        // then leaves the entry out.
        return entry.animType switch
        {
            <= AnimType.PositionZ => Move(entry, seconds),
            AnimType.Scale => Tween.Scale(this, Trans, to, seconds),
            AnimType.RotateVector => Tween.LocalRotation(this, Trans, to, seconds, entry.rotateMode),
            AnimType.RotateQuaternion => Tween.LocalRotation(this, Trans, Maths.FromEuler(to), seconds),
            AnimType.ShakePosition => Tween.ShakePosition(this, Trans, seconds, shake, vibrato, randomness),
            AnimType.ShakeRotation => Tween.ShakeRotation(this, Trans, seconds, shake, vibrato, randomness),
            AnimType.ShakeScale => Tween.ShakeScale(this, Trans, seconds, shake, vibrato, randomness),
            AnimType.SizeDelta => Tween.Size(this, rectTrans!, new(to.X, to.Y), seconds),
            AnimType.LightIntensity => SceneObject.Get<Light>() is { } light ? Tween.Intensity(this, light, to.Z, seconds) : null,
            AnimType.FadeImageOrGroup => SceneObject.Get<CanvasGroup>() is { } group ? Tween.Alpha(this, group, to.Z, seconds)
                : SceneObject.Get<Image>() is { } image ? Tween.Alpha(this, image, to.Z, seconds)
                : SceneObject.Get<SpriteRenderer>() is { } sprite ? Tween.Alpha(this, sprite, to.Z, seconds) : null,
            _ => null,
        };
    }

    private Tween Move(AnimParameters entry, float seconds)
    {
        var axes = entry.animType switch
        {
            AnimType.LocalPositionX or AnimType.PositionX => Axes.X,
            AnimType.LocalPositionY or AnimType.PositionY => Axes.Y,
            AnimType.LocalPositionZ or AnimType.PositionZ => Axes.Z,
            _ => Axes.All,
        };
        // An interface object leaves its anchored coordinates only for PositionX or PositionY with
        // precedenceUseTransform set; the flag has no effect on other types.
        if (rectTrans != null && !(entry.precedenceUseTransform && entry.animType is AnimType.PositionX or AnimType.PositionY))
        {
            // An anchored tween cannot reach Z, so moves that involve Z go through the Anchored
            // property instead.
            return axes is Axes.X or Axes.Y
                ? Tween.AnchoredPosition(this, rectTrans, new(entry.endValue.X, entry.endValue.Y), seconds, axes)
                : Tween.Value(this, () => Anchored, value => Anchored = value, entry.endValue, seconds, Trans);
        }

        return entry.animType <= AnimType.LocalPositionZ
            ? Tween.LocalPosition(this, Trans, entry.endValue, seconds, axes)
            : Tween.Position(this, Trans, entry.endValue, seconds, axes);
    }
}
