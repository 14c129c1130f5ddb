/*
 * Simulates playback by counting down the queued samples of each stream with the real time. `Take`
 * does this, and `Put`, `Queued` and `Pitch` call it before they use or change the state that it
 * depends on.
 */
namespace Segno.Engine;

/// <summary>A sound device that plays nothing. The positions of the sounds advance as usual.</summary>
public sealed class SilentSoundDevice : ISoundDevice
{
    public int Rate => 48000;
    public int BufferSize { get; set; } = 512;
    public double Delay => 0;

    public ISoundStream Open(SoundClip clip) => new Stream(clip.Rate);

    private sealed class Stream(int rate) : ISoundStream
    {
        private double left;
        private double time;
        private bool isStarted;

        public float Volume { set { } }

        public float Pitch
        {
            get;
            set
            {
                // The time until now must still count with the old pitch.
                Take();
                field = value;
            }
        } = 1;

        public long Queued
        {
            get
            {
                Take();
                return (long)Math.Round(left);
            }
        }

        public void Put(int from, int count, bool fadesIn)
        {
            Take();
            left += count;
        }

        public void Start() => isStarted = true;

        public void Finish() { }

        public long Stop(double fade)
        {
            var dropped = Queued;
            left = 0;
            return dropped;
        }

        public void Dispose() { }

        /// <summary>
        /// Removes the samples for the time since the last call, but not below 0. At 48000 Hz and
        /// pitch 2, half a second takes 48000 samples.
        /// </summary>
        private void Take()
        {
            if (isStarted) left = Math.Max(0, left - (Clock.RealTime - time) * rate * Pitch);
            time = Clock.RealTime;
        }
    }
}
