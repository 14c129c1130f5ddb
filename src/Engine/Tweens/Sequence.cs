namespace Segno.Engine;

/// <summary>
/// A tween that plays other tweens, pauses and callbacks, one after the other or at the same time. The other tweens keep their delays and loops, but an
/// endless one plays a single loop. Only <see cref="Tween.KillAll"/> still controls them separately.
/// </summary>
public sealed class Sequence : Tween
{
    // The parts, sorted by their start time. Parts with equal times keep the order in which they were added.
    private readonly List<Piece> pieces = [];
    private double lastAdded;
    private double shown;
    private int shownLoop;

    internal Sequence(Component? owner) : base(owner, owner, 0) => SetEase(Ease.Linear);

    private protected override bool IsFilled => pieces.Count > 0 || Length > 0;

    public Sequence Append(Tween tween) => Put(Length, tween);

    public Sequence Append(Action call) => Put(Length, call);

    public Sequence AppendPause(float seconds)
    {
        lastAdded = Length;
        Length += Math.Max(seconds, 0);
        return this;
    }

    /// <summary>Adds a tween that starts together with the last added tween or appended pause, after its own delay.</summary>
    public Sequence Join(Tween tween) => Put(lastAdded, tween);

    public Sequence Insert(float at, Tween tween) => Put(at, tween);

    public Sequence Insert(float at, Action call) => Put(at, call);

    public Sequence Prepend(Tween tween)
    {
        Shift(tween.Delay + (double.IsInfinity(tween.Total) ? tween.Length : tween.Total));
        return Put(0, tween);
    }

    public Sequence PrependPause(float seconds)
    {
        Shift(Math.Max(seconds, 0));
        return this;
    }

    internal override void CollectOn(object other, ref List<Tween>? found)
    {
        var before = found?.Count;
        base.CollectOn(other, ref found);
        if (found?.Count != before || !IsAlive) return;
        foreach (var piece in pieces) piece.Tween?.CollectOn(other, ref found);
    }

    internal override void Forget()
    {
        base.Forget();
        foreach (var piece in pieces)
        {
            piece.IsCallDue = false;
            piece.Tween?.Forget();
        }
    }

    internal override void EndSilently()
    {
        base.EndSilently();
        foreach (var piece in pieces) piece.Tween?.EndSilently();
    }

    private protected override void ReadStart() { }

    private protected override void Write(float share, int rounds) { }

    private protected override void Show(int loop, double time, bool isSilent)
    {
        if (time < 0)
        {
            Undo(isSilent);
            return;
        }

        if (loop != shownLoop)
        {
            // Forwards, the parts play the rest of the old loop and jump to the start of the new one. Backwards, they play to the start of the old loop and
            // jump to the end of the new one.
            var isForward = loop > shownLoop;
            Travel(shownLoop, isForward ? Length : 0, isSilent);
            Travel(loop, isForward ? 0 : Length, isSilent: true);
            shownLoop = loop;
        }

        Travel(loop, time, isSilent);
    }

    private protected override void RaisePieces()
    {
        for (var i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            piece.Tween?.Raise();
            if (!piece.IsCallDue) continue;
            piece.IsCallDue = false;
            Call(piece.Call);
        }
    }

    private protected override void KillPieces()
    {
        for (var i = 0; i < pieces.Count; i++) pieces[i].Tween?.KillNow(complete: false);
    }

    // Moves the parts to a time in a loop. Forwards, they move in the order of their start times, because a part can start from the result of an earlier
    // one. Backwards, the order is reversed.
    private void Travel(int loop, double time, bool isSilent)
    {
        var to = ShareAt(loop, time) * Length;
        var rounds = RoundsAt(loop);
        if (to >= shown)
        {
            for (var i = 0; i < pieces.Count && pieces[i].Start <= to; i++)
                if (!pieces[i].IsOver) pieces[i].GoForward(to, rounds, isSilent);
        }
        else
        {
            for (var i = pieces.Count - 1; i >= 0; i--)
                if (pieces[i].HasBegun && (pieces[i].End > to || pieces[i].Start >= to)) pieces[i].GoBack(to, rounds, isSilent);
        }

        shown = to;
    }

    // Returns all parts to their start. This includes parts that the current loop has not reached yet, because earlier loops may have moved them.
    private void Undo(bool isSilent)
    {
        for (var i = pieces.Count - 1; i >= 0; i--) pieces[i].GoBack(BeforeStart, 0, isSilent || !pieces[i].HasBegun);
        shown = shownLoop = 0;
    }

    private Sequence Put(double at, Tween tween)
    {
        if (tween.IsFollowing || ReferenceEquals(tween, this)) throw new InvalidOperationException("The tween already belongs to a sequence.");
        tween.Follow(this);
        lastAdded = Math.Max(at, 0) + tween.Delay;
        return Put(new Piece { Tween = tween, Start = lastAdded, End = lastAdded + tween.Total });
    }

    private Sequence Put(double at, Action call)
    {
        var start = Math.Max(at, 0);
        return Put(new Piece { Call = call, Start = start, End = start });
    }

    private Sequence Put(Piece piece)
    {
        var index = pieces.Count;
        while (index > 0 && pieces[index - 1].Start > piece.Start) index--;
        pieces.Insert(index, piece);
        Length = Math.Max(Length, piece.End);
        return this;
    }

    private void Shift(double seconds)
    {
        foreach (var piece in pieces)
        {
            piece.Start += seconds;
            piece.End += seconds;
        }

        lastAdded += seconds;
        Length += seconds;
    }

    private sealed class Piece
    {
        public Tween? Tween { get; init; }
        public Action? Call { get; init; }
        public double Start { get; set; }
        public double End { get; set; }
        public bool HasBegun { get; private set; }
        public bool IsOver { get; private set; }
        public bool IsCallDue { get; set; }

        public void GoForward(double to, int rounds, bool isSilent)
        {
            HasBegun = true;
            IsOver = to >= End;
            if (Tween is null) IsCallDue |= !isSilent;
            else if (Tween.IsAlive) Tween.LeadTo(IsOver ? Tween.Total : to - Start, rounds, isSilent);
        }

        public void GoBack(double to, int rounds, bool isSilent)
        {
            HasBegun = to > Start;
            IsOver = false;
            if (Tween is null) IsCallDue |= !isSilent;
            else if (Tween.IsAlive) Tween.LeadTo(HasBegun ? to - Start : BeforeStart, rounds, isSilent);
        }
    }
}
