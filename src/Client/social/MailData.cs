namespace Brinecast.Client;

// The player's mail box.
public class MailData;
