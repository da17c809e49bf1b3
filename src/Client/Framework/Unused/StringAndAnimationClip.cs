/*
 * Pairs a text key with a clip, printed as "(Key, Value)".
 */
namespace Qel.Client;

public sealed record StringAndAnimationClip(string Key, Clip Value) : KeyAndValue<string, Clip>(Key, Value);
