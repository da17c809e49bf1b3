namespace Qel.Content.Sound;

/// <summary>White noise between -1 and 1, the same on every machine.</summary>
public struct Noise(int seed)
{
    private uint _state = (uint)seed * 2654435761u ^ 0x9E3779B9u | 1;

    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / int.MaxValue);
    }
}
