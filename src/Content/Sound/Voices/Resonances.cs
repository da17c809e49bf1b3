/*
 * Filters a sound through six two-pole resonators in series. MoveTo recomputes the coefficients
 * that Next applies to each sample, so it has to run once before Next: until then they are all
 * zero and the output is silent. The filter memory outlives each MoveTo, so the mouth can move in
 * the middle of a sound.
 */
namespace Qel.Content.Sound;

/// <summary>The hollows of a head: six resonances, one behind the other, of which three follow the mouth.</summary>
internal sealed class Resonances(Speaker speaker)
{
    private const int Count = 6;

    private readonly float[] _in = new float[Count], _out1 = new float[Count], _out2 = new float[Count];
    private readonly float[] _last = new float[Count], _before = new float[Count];
    private Mouth.Shape _shape;

    /// <summary>Moves a little way towards a shape.</summary>
    public void MoveTo(Mouth.Shape goal)
    {
        const float speed = 0.06f;
        _shape = _shape == default
            ? goal
            : new(
                _shape.First + speed * (goal.First - _shape.First),
                _shape.Second + speed * (goal.Second - _shape.Second),
                _shape.Third + speed * (goal.Third - _shape.Third));
        for (var i = 0; i < Count; i++)
        {
            // The upper three stay put, at 3600, 4600 and 5600 for i = 3, 4 and 5, before Size
            // scales them.
            var own = i switch { 0 => _shape.First, 1 => _shape.Second, 2 => _shape.Third, _ => 600 + 1000 * i };
            var hertz = MathF.Min(14000, own * speaker.Size);
            var width = 60 + 0.045f * hertz + 60 * speaker.Breath;
            _out2[i] = -MathF.Exp(-MathF.Tau * width / Tape.Rate);
            _out1[i] = 2 * MathF.Exp(-MathF.PI * width / Tape.Rate) * MathF.Cos(MathF.Tau * hertz / Tape.Rate);
            // Makes the gain 1 at zero frequency: a constant input settles at its own value.
            _in[i] = 1 - _out1[i] - _out2[i];
        }
    }

    public float Next(float sample)
    {
        for (var i = 0; i < Count; i++)
        {
            sample = _in[i] * sample + _out1[i] * _last[i] + _out2[i] * _before[i];
            (_before[i], _last[i]) = (_last[i], sample);
        }

        return sample;
    }
}
