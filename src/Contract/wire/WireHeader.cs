namespace Brinecast.Contract;

public static class WireHeader
{
    public const string FFT = "fft";           // the access token
    public const string NTF_GB = "ntf-gb";     // badges: mails,
    public const string NTF_MS = "ntf-ms";     // mission rewards,
    public const string NTF_CL = "ntf-cl";     // collection rewards,
    public const string NTF_PF = "ntf-pf";     // results of partner fishing
    public const string NextFreeGift = "Next-Free-Gift";    // seconds until a watched video pays again

    public const string RequestId = "Request-Id";           // the same on every resend, so that nothing is done twice
    public const string InstallSecret = "Install-Secret";   // proves with the login that the account id is one's own
}
