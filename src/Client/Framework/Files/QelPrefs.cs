using System.Globalization;

namespace Qel.Client;

/// <summary>
/// A settings file: numbers, texts and flags by name. It is read once, changed in memory, and written when its owner
/// asks for it and something has changed.
/// </summary>
public sealed partial class QelPrefs
{
    private readonly Savedata<PrefsData> _file;
    private readonly Dictionary<string, float> _floats;
    private readonly Dictionary<string, int> _integers;
    private readonly Dictionary<string, string> _strings;

    /// <summary>Reads the file at a path without extension. One that can't be read is as good as empty.</summary>
    public QelPrefs(string path)
    {
        _file = new Savedata<PrefsData> { IsJson = false, Path = path };
        var data = _file.Load() ?? new PrefsData();
        _floats = data.Floats ??= [];
        _integers = data.Integers ??= [];
        _strings = data.Strings ??= [];
        _file.Data = data;
    }

    /// <summary>Something has changed since the last save.</summary>
    public bool Dirty { get; private set; }

    public float GetFloat(string key, float defaultValue = 0) => _floats.GetValue(key, defaultValue);

    public int GetInt(string key, int defaultValue = 0) => _integers.GetValue(key, defaultValue);

    public string GetString(string key, string defaultValue = "") => _strings.GetValue(key) ?? defaultValue;

    public bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue ? 1 : 0) == 1;

    /// <summary>The earliest time of all where none is kept.</summary>
    public DateTimeOffset GetTime(string key) =>
        DateTimeOffset.TryParse(GetString(key), CultureInfo.InvariantCulture, out var time) ? time : default;

    public void SetFloat(string key, float value) => Set(_floats, key, value);

    public void SetInt(string key, int value) => Set(_integers, key, value);

    public void SetString(string key, string value) => Set(_strings, key, value);

    public void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public void SetTime(string key, DateTimeOffset value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public bool HasFloatKey(string key) => _floats.ContainsKey(key);

    /// <summary>Also for flags.</summary>
    public bool HasIntKey(string key) => _integers.ContainsKey(key);

    public bool HasStringKey(string key) => _strings.ContainsKey(key);

    public void DeleteFloatKey(string key) => Delete(_floats, key);

    public void DeleteIntKey(string key) => Delete(_integers, key);

    public void DeleteStringKey(string key) => Delete(_strings, key);

    public void DeleteAll()
    {
        _floats.Clear();
        _integers.Clear();
        _strings.Clear();
        Dirty = true;
    }

    /// <summary>Writes the file if something has changed. What couldn't be written is tried again next time.</summary>
    public void Save()
    {
        if (!Dirty)
            return;

        _file.Save();
        Dirty = _file.IsError;
    }

    private void Set<T>(Dictionary<string, T> map, string key, T value)
    {
        if (map.TryGetValue(key, out var old) && EqualityComparer<T>.Default.Equals(old, value))
            return;

        map[key] = value;
        Dirty = true;
    }

    private void Delete<T>(Dictionary<string, T> map, string key)
    {
        map.Remove(key);
        Dirty = true;
    }
}
