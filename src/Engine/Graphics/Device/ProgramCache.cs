/*
 * Keeps one program per pass number; a bit in _known marks the slot as answered, so that a kept
 * null counts as an answer too.
 */
namespace Qel.Engine;

/// <summary>The programs that a material was last drawn with, by phase and step.</summary>
internal sealed class ProgramCache
{
    private readonly DeviceProgram?[] _programs = new DeviceProgram?[(int)Phase.Copy + Pass.MostSteps];
    private int _known;
    private int _session;

    public bool TryGet(int pass, int session, out DeviceProgram? program)
    {
        program = _programs[pass];
        return _session == session && (_known & 1 << pass) != 0;
    }

    public void Keep(int pass, int session, DeviceProgram? program)
    {
        // Bits from an older session would otherwise vouch for its programs under the new number.
        if (_session != session)
            Forget();
        _session = session;
        _known |= 1 << pass;
        _programs[pass] = program;
    }

    public void Forget() => _known = 0;
}
