namespace Qel.Client.Native;

/// <summary>Makes files unreadable for others, and readable again.</summary>
public interface ICryptor
{
    byte[] Encrypt(byte[] data);

    byte[] Decrypt(byte[] data);
}
